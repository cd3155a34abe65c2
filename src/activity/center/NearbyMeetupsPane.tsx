import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'

const NearbyEventsQR = lazyPart(() => import('../meetup-lists/NearbyEventsQR'), ActivityCenterLoadingSkeleton)

type Props = DialogControls & Pick<ActivityCenterContentProps, 'realityChannelId' | 'sources'>

/** The channel's meetups around the person, over the whole screen. */
export function NearbyMeetupsPane({ isOpen, close, onDidDismiss, ...channel }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      headerText={t('NEARBY_MEETUPS')}
      renderHeaderStart={() => <HeaderCloseButton onClick={close} />}
    >
      <NearbyEventsQR {...channel} />
    </UIDialogPane>
  )
}
