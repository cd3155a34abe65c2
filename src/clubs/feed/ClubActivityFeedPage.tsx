import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UINavPane } from '@/ui/slides/UINavPane'

const ClubActivityFeedActiveConnectionLoader = lazyPart(
  () => import('./ClubActivityFeedActiveConnectionLoader'),
  UIDelayedSpinner,
)

interface Props {
  clubId: string
  close: () => void
}

/** The meetups of a group. */
export default function ClubActivityFeedPage({ clubId, close }: Props) {
  const { t } = useTranslation()
  return (
    <UINavPane title={t('MEETUPS')} onClickBack={close} respectSafeArea={!isEmbedded} scrollable={false}>
      <ClubActivityFeedActiveConnectionLoader clubId={clubId} />
    </UINavPane>
  )
}
