import { useState } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UINavPane } from '@/ui/slides/UINavPane'
import styles from './ClubActivityFeedPage.module.css'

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
  const [headerEnd, setHeaderEnd] = useState<HTMLElement | null>(null)
  return (
    <UINavPane
      title={t('MEETUPS')}
      onClickBack={close}
      renderHeaderEnd={() => <div ref={setHeaderEnd} className={styles.headerEnd} />}
      respectSafeArea={!isEmbedded}
      scrollable={false}
    >
      <ClubActivityFeedActiveConnectionLoader clubId={clubId} headerEnd={headerEnd} />
    </UINavPane>
  )
}
