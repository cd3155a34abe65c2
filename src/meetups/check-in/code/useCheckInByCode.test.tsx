import { renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { createToasts } from '@/ui/toasts/createToasts'
import { ToastContext } from '@/ui/toasts/ToastContext'
import type { ArrangedResponse } from '../../../../backend/control/Control'
import { goOffline } from '../../../../testing/goOffline'
import { startBackend } from '../../../../testing/startBackend'
import { useCheckInByCode } from './useCheckInByCode'

const refuse = (code: number) => ({ errors: [{ message: 'No', extensions: { code } }] })
const WELCOME = 'Attendee has been checked in!'
const SORRY = 'Sorry, something went wrong. Please try again.'
const WRONG_CODE = 'Please make sure the attendee is showing you the correct QR code for the meetup.'

afterEach(() => void vi.useRealTimers())

/** Ada hosts a meetup that two guests have come to. The scanner's hint has just been shown. */
function openScanner() {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const { known, codes } = backend.data.meetups
  known.get('raid-evening')!.answers.set('ada', 'CHECKED_IN')
  for (const id of ['one', 'another']) {
    codes.set(id, { id, personId: 'bruno', eventId: 'raid-evening', expiresAt: Date.now() + 60_000 })
  }
  const told: unknown[] = []
  const toasts = createToasts(({ messageText }) => told.push(messageText))
  toasts.showFeedbackToast('Hint', 'none', false, true)
  const { result } = renderHook(() => useCheckInByCode('raid-evening'), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <GraphQLEnvironmentProvider>
        <ToastContext value={toasts}>{children}</ToastContext>
      </GraphQLEnvironmentProvider>
    ),
  })
  return { backend, told, scan: (code: string) => result.current(code) }
}

it.each<[string, ArrangedResponse, string[], boolean?]>([
  ['lets a guest in', {}, [WELCOME]],
  ['1401', refuse(1401), [SORRY]],
  ['1402', refuse(1402), [WRONG_CODE]],
  ['1403', refuse(1403), [WRONG_CODE]],
  ['1404', refuse(1404), [WRONG_CODE]],
  ['refuses', refuse(1), [SORRY], true],
  ['1601', refuse(1601), ["This guest has no linked Morletta account, so they can't be checked in."], true],
  [
    'lets nobody in',
    { body: { data: { checkInUserByQRCode: { success: false, event: null } } } },
    [SORRY],
    true,
  ],
])(
  'a code is sent only once, and the host is told the result: %s',
  async (_, answer, message, isReported = false) => {
    const { backend, told, scan } = openScanner()
    backend.control.answer('CheckInUserByQRCodeMutation', answer)
    await Promise.all([scan('one'), scan('one')])
    await scan('one')
    await scan('another')
    expect(told).toEqual(['Hint', ...message, WELCOME])
    expect(console.error).toHaveBeenCalledTimes(isReported ? 1 : 0)
    const sent = backend.control.getReceived('CheckInUserByQRCodeMutation')
    expect(sent.map(({ variables }) => variables)).toEqual(
      ['one', 'another'].map((qrCodeId) => ({
        input: { eventId: 'raid-evening', qrCodeId, entryPoint: '' },
      })),
    )
  },
)

it('a guest who has linked an account in the meantime can be scanned again', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { backend, told, scan } = openScanner()
  backend.control.answer('CheckInUserByQRCodeMutation', refuse(1601))
  await scan('one')
  for (const pause of [3000, 3000]) {
    vi.advanceTimersByTime(pause)
    await scan('one')
  }
  expect(told).not.toContain(WELCOME)
  vi.advanceTimersByTime(4000)
  await scan('one')
  expect(told.at(-1)).toBe(WELCOME)
})

it('without a network, the host is told so once, and the code works again when the message has gone', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { told, scan } = openScanner()
  const goOnline = goOffline()
  const problem = 'No connection. Keep the code in view to try again.'
  for (const code of ['one', 'one', 'another']) await scan(code)
  expect(told).toEqual(['Hint', problem])

  goOnline()
  vi.advanceTimersByTime(3000)
  await scan('one')
  expect(told).toEqual(['Hint', problem])
  vi.advanceTimersByTime(1000)
  await scan('one')
  expect(told).toEqual(['Hint', problem, WELCOME])
})
