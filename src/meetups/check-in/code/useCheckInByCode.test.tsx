import { renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { startBackend } from '../../../../testing/startBackend'
import { useCheckInByCode } from './useCheckInByCode'

const refuse = (code?: number) => ({ errors: [{ message: 'No', extensions: { code } }] })
const WRONG_CODE = 'Please make sure the attendee is showing you the correct QR code for the meetup.'

it.each([
  ['lets a guest in', {}, ['Attendee has been checked in!']],
  ['1401', refuse(1401), ['Sorry, something went wrong. Please try again.']],
  ['1402', refuse(1402), [WRONG_CODE]],
  ['1403', refuse(1403), [WRONG_CODE]],
  ['1404', refuse(1404), [WRONG_CODE]],
  ['fails', refuse(), []],
])('a code is sent once, whatever the answer, and the host reads: %s', async (_, answer, told) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const { known, codes } = backend.data.meetups
  known.get('raid-evening')!.answers.set('ada', 'CHECKED_IN')
  for (const id of ['one', 'another']) {
    codes.set(id, { id, personId: 'bruno', eventId: 'raid-evening', expiresAt: Date.now() + 60_000 })
  }
  backend.control.answer('CheckInUserByQRCodeMutation', answer)

  const texts: string[] = []
  const tell = (text: string) => void texts.push(text)
  const toasts: Partial<Toasts> = { showErrorToast: tell, showFeedbackToast: tell }
  const { result } = renderHook(() => useCheckInByCode('raid-evening'), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <GraphQLEnvironmentProvider>
        <ToastContext value={toasts as Toasts}>{children}</ToastContext>
      </GraphQLEnvironmentProvider>
    ),
  })
  await Promise.all([result.current('one'), result.current('one')])
  await result.current('one')
  expect(texts).toEqual(told)
  await result.current('another')
  const sent = backend.control.getReceived('CheckInUserByQRCodeMutation')
  expect(sent.map(({ variables }) => variables)).toEqual(
    ['one', 'another'].map((qrCodeId) => ({ input: { eventId: 'raid-evening', qrCodeId, entryPoint: '' } })),
  )
})
