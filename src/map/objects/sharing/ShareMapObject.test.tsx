import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { beforeAll, expect, it, vi } from 'vitest'
import type { ShareMapObjectTest_Query } from '@/__generated__/ShareMapObjectTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { Address, getAddress } from '../../../../testing/Address'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { ShareMapObjectButton } from './ShareMapObjectButton'
import { ShareMapObjectPaneProvider } from './ShareMapObjectPaneProvider'

const GYM = 'mrl-gym-12800-8516-1'

beforeAll(() => import('@/chat/share/SharePane'))

/** Ada presses the button of a gym's card. */
async function openPane(share?: () => Promise<void>) {
  vi.stubGlobal('navigator', Object.assign(navigator, { share }))
  const backend = startBackend()
  backend.control.changeMapObject(GYM, { mrlGym: { raid: null } })
  const trackClientAction = vi.fn(async () => {})
  const { user } = renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <AnalyticsContext value={{ trackClientAction } as never}>
          <ShareMapObjectPaneProvider>
            <QueryView<ShareMapObjectTest_Query>
              query={graphql`
                query ShareMapObjectTest_Query($ids: [ID!]!) {
                  mapObjectsById(ids: $ids) {
                    ...ShareMapObjectButton_mapObject
                  }
                }
              `}
              variables={{ ids: [GYM] }}
            >
              {({ mapObjectsById: [gym] }) => <ShareMapObjectButton mapObject={gym!} />}
            </QueryView>
          </ShareMapObjectPaneProvider>
        </AnalyticsContext>
        <Address />
      </ToastProvider>
    </MemoryRouter>,
    backend,
  )
  const press = async (name: string) => user.click((await screen.findAllByRole('button', { name })).at(-1)!)
  await press('Share')
  await screen.findByText('Lake crew')
  return { backend, user, press, getTracked: () => trackClientAction.mock.calls as unknown[][] }
}
const getSend = () => screen.getByRole('button', { name: 'Send' }) as HTMLButtonElement

it('sends a gym to a conversation and goes there, on the second try', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend, user, press, getTracked } = await openPane()
  await user.click(screen.getByText('Lake crew'))
  backend.control.answer('ShareMapObjectMutation', { status: 500 })
  await press('Send')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  await waitFor(() => expect(getSend().getAttribute('aria-busy')).toBe('false'))
  expect(screen.getByText('Lake crew selected')).toBeTruthy()
  expect(getAddress()).toBe('/')

  await press('Send')
  await screen.findByText('Shared!')
  expect(getAddress()).toBe('/messages/channel/lake-crew')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(backend.data.messages.get('lake-crew')).toMatchObject([
    { metadata: { mapObjectSnapshot: { id: GYM } } },
  ])
  const payload = { dropId: GYM, hasRaid: false }
  expect(getTracked()).toEqual([
    ['OpenMapObjectSharePane', { dropId: GYM }],
    ['ShareMapObject', payload],
    ['ShareMapObject', payload],
  ])
})

it('sends nothing when somebody goes back, and forgets whom they chose', async () => {
  const { backend, user, press } = await openPane()
  await user.click(screen.getByText('Lake crew'))
  await press('Back')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await press('Share')
  await screen.findByText('Lake crew')
  expect([getSend().disabled, getAddress(), backend.data.messages.get('lake-crew')]).toEqual([true, '/', []])
})

it('forgets who was chosen when another source opens', async () => {
  const { user, press } = await openPane()
  await user.click(screen.getByText('Lake crew'))
  expect(getSend().disabled).toBe(false)
  await press('Night Owls')
  expect(getSend().disabled).toBe(true)
})

it('hands the link to the phone’s share sheet, and stays open when somebody closes that', async () => {
  const share = vi.fn(() => Promise.reject(new DOMException('Closed', 'AbortError')))
  const { press, getTracked } = await openPane(share)
  expect(screen.queryByRole('button', { name: 'Copy Link' })).toBeNull()
  await press('Share')
  await waitFor(() =>
    expect(share).toHaveBeenCalledWith(
      expect.objectContaining({ url: expect.stringContaining('deep_link_sub1') }),
    ),
  )
  expect(getTracked().at(-1)![0]).toBe('ExternalShareMapObject')
  expect(getSend()).toBeTruthy()
})

it('copies the link where there is no share sheet', async () => {
  const { press } = await openPane()
  await press('Copy Link')
  await screen.findByText('COPIED')
  expect(await navigator.clipboard.readText()).toContain('deep_link_sub1')
})

it('finds friends without a conversation, and sends it to one', async () => {
  const { backend, user, press } = await openPane()
  document.querySelector('ion-input')!.dispatchEvent(new CustomEvent('ionFocus'))
  await user.click(await screen.findByText('Greta Novak'))
  expect(screen.getAllByText('Bruno Okafor')).toHaveLength(1)
  await press('Send')
  await screen.findByText('Shared!')
  expect(getAddress()).toBe('/')
  expect(backend.data.messages.get('ada-greta')).toHaveLength(1)
})
