import settings from 'ionicons/svg/settings-outline.svg?raw'
import { type ComponentProps, useEffect } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIPortal } from '@/ui/pages/UIPortal'
import DefaultActivityCenterQR from '../default/DefaultActivityCenterQR'
import { AC_HERO_ACTIONS_PORTAL_ID } from '../frame/hero/HERO_PORTAL_IDS'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'

type Props = Omit<ComponentProps<typeof DefaultActivityCenterQR>, 'hasCommunityMeetups'>

/** The list of Morletta's own channel, which also has live events and a button to the settings for flares. */
export default function MRLActivityCenterQR(props: Props) {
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
        <UIIconButton
          icon={settings}
          size={20}
          color="white"
          aria-label={t('MORLETTA_NOTIFICATION_SETTINGS')}
          onClick={() => showView(ActivityCenterSlideId.MRL_REALITY_CHANNEL_SETTINGS)}
        />
      </UIPortal>
      <DefaultActivityCenterQR {...props} hasCommunityMeetups />
    </>
  )
}
