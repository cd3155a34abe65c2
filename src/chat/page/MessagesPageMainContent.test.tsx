import { act, screen, within } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { UIPane } from '@/ui/pages/UIPane'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import MessagesPageMainContent from './MessagesPageMainContent'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

const SEARCH = 'searchDmsByName_Query'
const FAILURE = 'Sorry, something went wrong. Please try again.'

async function open() {
  const page = renderWithBackend(
    <MemoryRouter initialEntries={['/messages']}>
      <ToastProvider>
        <UIPane title="Messages">
          <MessagesPageMainContent />
        </UIPane>
        <Address />
      </ToastProvider>
    </MemoryRouter>,
  )
  await screen.findByText('Bruno Okafor')
  return page
}

const type = (text: string) => act(() => typeText(text))
const getNames = () =>
  [...document.querySelectorAll('[data-test-name]')].map((row) => row.getAttribute('data-test-name'))
const expectNames = (names: readonly unknown[]) => expect.poll(getNames).toEqual(names)

it('archives a conversation and leaves a group after asking, and says when that is refused', async () => {
  const { backend, user } = await open()
  await tap('Edit')
  expect(within(screen.getByRole('banner')).queryByText('Edit')).toBeNull()
  await user.click(screen.getByText('Bruno Okafor'))
  expect(getAddress()).toBe('/messages')

  backend.control.answer('HideDMChannelMutation', { status: 500 })
  await tap('Archive Conversation, Bruno Okafor')
  await tap('Confirm')
  await screen.findByText(FAILURE)
  expect(getNames()).toContain('Bruno Okafor')
  await tap('Cancel')

  // A search result goes, too.
  const { length } = getNames()
  type('bruno')
  await expect.poll(() => getNames().length).toBeLessThan(length)
  await tap('Archive Conversation, Bruno Okafor')
  await tap('Confirm')
  await expect.poll(getNames).not.toContain('Bruno Okafor')
  type('')
  await expect.poll(getNames).toContain('Sunday walkers')
  expect(getNames()).not.toContain('Bruno Okafor')

  await tap('Leave, Sunday walkers')
  const question = await screen.findByText(/won't be able to rejoin/)
  expect(question.textContent).toMatch(/^Sunday walkers/)
  await tap('Confirm')
  await expect.poll(getNames).not.toContain('Sunday walkers')
  await tap('Done')
  expect(document.activeElement?.textContent).toBe('Edit')
  await user.click(screen.getByText('Lake crew'))
  expect(getAddress()).toBe('/messages/channel/lake-crew')
})

it('shows only what was found for the latest text, and the list until then', async () => {
  const { backend } = await open()
  const all = getNames()
  expect(screen.getByRole('button', { name: 'Bruno Okafor', description: 'Unread' })).toBeTruthy()
  const isSent = (times: number) => expect.poll(() => backend.control.getReceived(SEARCH)).toHaveLength(times)
  const failFirst = backend.control.hold(SEARCH, { status: 500 })
  const answerSecond = backend.control.hold(SEARCH)
  type('l')
  await isSent(1)
  type('lake')
  await isSent(2)
  failFirst()
  expect(getNames()).toEqual(all)
  answerSecond()
  await expectNames(['Lake crew'])
  expect(screen.queryByText(FAILURE)).toBeNull()

  backend.control.answer(SEARCH, { status: 500 })
  type('lakes')
  await screen.findByText(FAILURE)
  type('')
  await expectNames(all)
  expect(screen.queryByText(FAILURE)).toBeNull()
})
