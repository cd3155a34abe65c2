import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeAll, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { dateTime } from '@/core/i18n/dateTime'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { chooseDate } from '../../../testing/chooseDate'
import { startBackend } from '../../../testing/startBackend'
import { AgeEligibilityDialog } from './AgeEligibilityDialog'

beforeAll(() => import('@/ui/inputs/DatePickerSheet'))

it('lets the person try again when the age gate gives no answer, and remembers nothing until then', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  startBackend().control.answer('/agelevel', { status: 500 })
  const showErrorToast = vi.fn()
  const close = vi.fn()
  render(
    <FeatureFlagProvider featureFlags={{ [FeatureFlag.SYNC_AGE_GATE]: true }}>
      <ToastContext value={{ showErrorToast } as never}>
        <AgeEligibilityDialog isOpen close={close} />
      </ToastContext>
    </FeatureFlagProvider>,
  )
  const submit = screen.getByText('Submit')
  const isDisabled = () => submit.closest('button')!.disabled
  expect(isDisabled()).toBe(true)
  for (const yearsAgo of [0, 1]) {
    await chooseDate('Birthday', dateTime().startOf('year').subtract(yearsAgo, 'year').format('YYYY-MM-DD'))
    expect(isDisabled(), `a birthday ${yearsAgo} years ago`).toBe(true)
  }

  await chooseDate('Birthday', '1990-05-04')
  expect(screen.getByText('05/04/1990')).toBeTruthy()
  await userEvent.click(submit)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  expect(close).not.toHaveBeenCalled()
  expect(OnboardingStore.get('initialLaunchBirthday')).toBeNull()

  await userEvent.click(submit)
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
  expect(OnboardingStore.get('initialLaunchBirthday')).toBe(new Date(1990, 4, 4).toISOString())
})
