import { useEffect } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UISettingsButton } from '@/ui/actions/UISettingsButton'
import { UIPortal } from '@/ui/pages/UIPortal'
import DefaultActivityCenterQR from '../default/DefaultActivityCenterQR'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { AC_HERO_ACTIONS_PORTAL_ID } from '../frame/hero/HERO_PORTAL_IDS'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { MorlettaSections } from './lazySections'

/** The list of Morletta's own channel, with a button to the settings for flares. */
export default function MRLActivityCenterQR(props: ActivityCenterContentProps) {
  const { t } = useTranslation()
  const { showView, hideView } = useActivityCenterView()
  // Closes the slides that only belong to this channel when the person switches to another.
  useEffect(
    () => () => {
      hideView(ActivityCenterSlideId.MRL_REALITY_CHANNEL_SETTINGS)
      hideView(ActivityCenterSlideId.MRL_COMMUNITY_EVENTS)
    },
    [hideView],
  )
  return (
    <>
      <UIPortal portalId={AC_HERO_ACTIONS_PORTAL_ID}>
        <UISettingsButton
          size={20}
          color="white"
          aria-label={t('MORLETTA_NOTIFICATION_SETTINGS')}
          onClick={() => showView(ActivityCenterSlideId.MRL_REALITY_CHANNEL_SETTINGS)}
        />
      </UIPortal>
      <DefaultActivityCenterQR {...props} isMorletta Sections={MorlettaSections} />
    </>
  )
}
