import { screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { ContentViolationsViewTest_Query } from '@/__generated__/ContentViolationsViewTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { ContentViolationsView } from './ContentViolationsView'

const toasts = { showErrorToast: vi.fn(), showSuccessToast: vi.fn() }

const App = () => (
  <ToastContext value={toasts as never}>
    <QueryView<ContentViolationsViewTest_Query>
      query={graphql`
        query ContentViolationsViewTest_Query {
          me {
            ...ContentViolationsView_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) => <ContentViolationsView me={me!} />}
    </QueryView>
  </ToastContext>
)

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

async function openApp(person: string) {
  const backend = startBackend()
  signIn(backend, person)
  const app = renderWithBackend(<App />, backend)
  await screen.findByRole('dialog')
  const removed = backend.data.removedContents.filter(({ ownerId }) => ownerId === person)
  return { ...app, removed }
}

/** The notice in front. All others are inert. */
const getPage = () => {
  const page = document.querySelector<HTMLElement>('[role="dialog"] :not([inert]) > * > [data-step]')
  return within(page!)
}
const findNotice = (text: string | RegExp) => waitFor(() => getPage().getByText(text))
const close = () => getPage().getByText('Close')
const appeal = () => getPage().getByText('Submit an appeal')

it('shows every kind of removed content, and acknowledges each piece', async () => {
  const { user, removed } = await openApp('lena')
  for (const [text, link] of [
    ['Free coins for everybody who joins before Sunday'],
    ['No newcomers'],
    ['Account market: buy and sell'],
    [/^We are the makers/],
    [/^Nobody would miss you/, 'help is available'],
    [/^With that level/],
    ['Content is unavailable'],
  ] as const) {
    await findNotice(text)
    if (link) {
      const { href } = getPage().getByRole<HTMLAnchorElement>('link', { name: link })
      expect(href).toContain('/mental-health-resources/')
    }
    await user.click(close())
  }
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(removed.map(({ hasAcknowledged }) => hasAcknowledged)).toEqual(Array(7).fill(true))
})

it('an appeal leads to the next notice and acknowledges nothing, whether it arrives or fails', async () => {
  const { user, backend, removed } = await openApp('greta')
  await user.click(appeal())
  await findNotice(/^Look who lost/)
  expect(toasts.showSuccessToast).toHaveBeenCalledExactlyOnceWith('Success')

  backend.control.answer('AppealContentViolationMutation', { status: 500 })
  await user.click(appeal())
  await findNotice(/^This is the house/)
  expect(toasts.showErrorToast).toHaveBeenCalledExactlyOnceWith('Something went wrong')
  expect(removed.map(({ hasAcknowledged }) => hasAcknowledged)).toEqual([false, false, false])
})

it.each([
  ['whose response was lost', false],
  ['that they had already made', true],
])('tells people that an appeal %s has arrived', async (_, isSecond) => {
  const { user, backend, removed } = await openApp('greta')
  removed[0]!.hasBeenAppealed = isSecond
  if (!isSecond) backend.control.answer('AppealContentViolationMutation', { status: 504, isDone: true })
  await user.click(appeal())
  await findNotice(/^Look who lost/)
  expect(toasts.showSuccessToast).toHaveBeenCalledOnce()
  expect(toasts.showErrorToast).not.toHaveBeenCalled()
})

it('a late answer to an appeal does not skip the next notice', async () => {
  const { user, backend } = await openApp('greta')
  const release = backend.control.hold('AppealContentViolationMutation')
  await user.click(appeal())
  expect(getPage().getByText('Submitting your appeal...')).toBeTruthy()
  await user.click(close())
  release()
  await waitFor(() => expect(toasts.showSuccessToast).toHaveBeenCalledOnce())
  expect(getPage().getByText(/^Look who lost/)).toBeTruthy()
})
