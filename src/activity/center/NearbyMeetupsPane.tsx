import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'

const NearbyEventsQR = lazyPart(() => import('../meetup-lists/NearbyEventsQR'), ActivityCenterLoadingSkeleton)

interface Props extends Pick<ActivityCenterContentProps, 'realityChannelId' | 'sources'> {
  isOpen: boolean
  close: () => void
}

/** The channel's meetups around the person, over the whole screen. Each opening asks anew. */
export function NearbyMeetupsPane({ isOpen, close, ...channel }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      headerText={t('NEARBY_MEETUPS')}
      renderHeaderStart={() => (
        <UIIconButton icon={closeIcon} size={26} color="dark" aria-label={t('CLOSE')} onClick={close} />
      )}
    >
      <DialogErrorBoundary forget={close}>
        <NearbyEventsQR {...channel} />
      </DialogErrorBoundary>
    </UIDialogPane>
  )
}
