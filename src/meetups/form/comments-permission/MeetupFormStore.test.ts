import { expect, it, vi } from 'vitest'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { MeetupFormStore } from './MeetupFormStore'

it('the meetup form and the onboarding share a stored record without overwriting each other', async () => {
  MeetupFormStore.set('meetupCommentsPermissons', 'NO_ONE')
  OnboardingStore.set('isMinor', true)
  await Promise.all([OnboardingStore.loaded, MeetupFormStore.loaded])
  OnboardingStore.set('acceptedTOS', true)
  MeetupFormStore.set('meetupCommentsPermissons', 'ALL_INVITED')
  await vi.waitFor(() =>
    expect(JSON.parse(localStorage.getItem('CapacitorStorage.OnboardingStore')!)).toMatchObject({
      isMinor: true,
      acceptedTOS: true,
      meetupCommentsPermissons: 'ALL_INVITED',
      accountResetData: { isAbusive: false },
    }),
  )
})
