import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { ToastContext } from '@/ui/toasts/ToastContext'
import {
  BackgroundLocationContext,
  type BackgroundLocationPermissionState,
} from './BackgroundLocationContext'
import EnableBackgroundLocationDialog from './EnableBackgroundLocationDialog'

function open(permissionState: BackgroundLocationPermissionState) {
  const calls: string[] = []
  const requestPermissions = vi.fn(async () => void calls.push('ask'))
  const nothing = async () => {}
  const showErrorToast = (text: string) => calls.push(text)
  render(
    <ToastContext value={{ showErrorToast } as never}>
      <BackgroundLocationContext
        value={{
          permissionState,
          requestPermissions,
          createMeetupCheckInGeofence: nothing,
          removeMeetupCheckInGeofence: nothing,
          updatePreferences: async () => {},
        }}
      >
        <EnableBackgroundLocationDialog
          onAccept={() => calls.push('accept')}
          onDecline={() => calls.push('decline')}
        />
      </BackgroundLocationContext>
    </ToastContext>,
  )
  const tap = (name: string) => userEvent.click(screen.getByRole('button', { name }))
  return { calls, requestPermissions, tap }
}

it.each([
  ['prompt', 'Enable Background Location', 0],
  ['denied', 'Take me to settings', 3],
  ['granted', 'Take me to settings', 3],
] as const)('when the permission is "%s", it offers "%s" after %i steps', async (state, button, steps) => {
  const { calls, tap } = open(state)
  expect(screen.queryAllByRole('listitem')).toHaveLength(steps)
  await tap(button)
  expect(calls).toEqual(['ask', 'accept'])
})

it('asks for nothing if the person declines, and continues only if the question could be asked', async () => {
  const { calls, requestPermissions, tap } = open('prompt')
  await tap('Not now')
  expect(calls).toEqual(['decline'])
  requestPermissions.mockRejectedValueOnce(new Error('No'))
  await tap('Enable Background Location')
  expect(calls).toEqual(['decline', 'Sorry, something went wrong. Please try again.'])
})
