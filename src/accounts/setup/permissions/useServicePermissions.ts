import { App } from '@capacitor/app'
import { Dialog } from '@capacitor/dialog'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { OnboardingEventId } from '../../onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '../../onboarding/useTrackOnboardingEvent'

/**
 * Returns a function that asks for notifications, then for the location, and then goes on. If the person leaves the app
 * first and comes back, perhaps from the phone's settings, only the location is asked for.
 */
export function useServicePermissions(isActive: boolean, next: () => unknown): () => Promise<void> {
  const { t } = useTranslation()
  const trackOnboardingEvent = useTrackOnboardingEvent()
  const { getPermissionState, hasPermission, requestPermission } = useAppPermissions()

  /** A refusal can only be changed in the phone's settings, so only the phone app mentions them. */
  const explain = async (show: () => Promise<unknown>) => {
    if (isStandalone) await show().catch(() => {})
  }

  const askForNotifications = async () => {
    const state = await getPermissionState('notifications')
    if (state === 'granted') return true
    if (state === 'prompt' && (await requestPermission('notifications')) === 'granted') return true
    await explain(() =>
      Dialog.alert({
        title: t('NOTIFICATIONS_ARE_OFF'),
        message: t('HIGHLY_ENCOURAGE_NOTIFICATIONS'),
        buttonTitle: t('OK'),
      }),
    )
    return false
  }

  const askForLocation = async () => {
    if ((await requestPermission('geolocation')) === 'granted') return true
    await explain(() =>
      Dialog.confirm({
        title: t('LOCATION_SERVICES_OFF'),
        message: t('HIGHLY_ENCOURAGE_LOCATION_SERVICES'),
        okButtonTitle: t('GOT_IT'),
        cancelButtonTitle: t('CANCEL'),
      }),
    )
    return false
  }

  /**
   * The questions in progress, so that they start only once: the system's own dialogs send the app to the background,
   * and its return would start them again.
   */
  const passage = useRef<Promise<void>>(undefined)
  const pass = (findOutNotifications: () => Promise<boolean>) => {
    const walk = async () => {
      trackOnboardingEvent(OnboardingEventId.PUSH_NOTIFICATIONS, await findOutNotifications())
      trackOnboardingEvent(OnboardingEventId.LOCATION, await askForLocation())
      await next()
    }
    passage.current ??= walk()
    return passage.current
  }

  const comeBack = useEffectEvent(() => void pass(() => hasPermission('notifications')))
  useEffect(() => {
    if (!isActive) return
    const listening = App.addListener('appStateChange', (state) => {
      if (state.isActive) comeBack()
    })
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [isActive])

  return () => pass(askForNotifications)
}
