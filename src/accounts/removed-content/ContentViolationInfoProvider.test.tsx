import { act, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { type ContentViolationInfo, useContentViolationInfo } from './ContentViolationInfoContext'
import './ContentViolationInfoDialog'
import { ContentViolationInfoProvider } from './ContentViolationInfoProvider'

const showErrorToast = vi.fn()
let info: ContentViolationInfo

function App() {
  info = useContentViolationInfo()
  return null
}

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

function openApp() {
  const backend = startBackend()
  signIn(backend, 'lena')
  const app = renderWithBackend(
    <ToastContext value={{ showErrorToast } as never}>
      <ContentViolationInfoProvider>
        <App />
      </ContentViolationInfoProvider>
    </ToastContext>,
    backend,
  )
  const countAcknowledgements = () =>
    backend.control.getReceived('AcknowledgeContentViolationMutation').length
  return { ...app, countAcknowledgements }
}
const expectClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('shows a piece of removed content, and does not offer again what was already done about it', async () => {
  const { user, backend, countAcknowledgements } = openApp()
  const { content } = backend.data.removedContents.find(({ type }) => type === 'TEXT_MESSAGE')!
  const view = () => act(() => info.setContentViolationToView(content!.id, 'TEXT_MESSAGE'))
  view()
  await user.click(await screen.findByText('Submit an appeal'))
  await expectClosed()
  expect(countAcknowledgements()).toBe(0)

  view()
  expect(await screen.findByText(/^Nobody would miss you/)).toBeTruthy()
  expect(screen.queryByText('Submit an appeal')).toBeNull()
  await user.click(screen.getByText('Close'))
  await expectClosed()
  await waitFor(() => expect(countAcknowledgements()).toBe(1))

  await waitFor(() =>
    expect(backend.data.removedContents.some(({ hasAcknowledged }) => hasAcknowledged)).toBe(true),
  )
  view()
  await user.click(await screen.findByText('Close'))
  await expectClosed()
  expect(countAcknowledgements()).toBe(1)
})

it('says when the content can’t be loaded, and when it is gone', async () => {
  const { backend } = openApp()
  act(() => info.setContentViolationToView('', 'POST'))
  expect(screen.queryByRole('dialog')).toBeNull()
  backend.control.answer('ContentViolationInfoProviderQuery', { errors: [{ message: 'No' }] })
  for (const text of ['Sorry, something went wrong.', 'Content is unavailable']) {
    await act(async () => info.setContentViolationToView('long gone', 'POST'))
    await waitFor(() => expect(showErrorToast).toHaveBeenLastCalledWith(text))
    await expectClosed()
  }
})
