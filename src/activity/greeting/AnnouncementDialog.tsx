import { graphql } from 'react-relay'
import type { AnnouncementDialog_announcement$key } from '@/__generated__/AnnouncementDialog_announcement.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getMapLocationPath } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { MarkdownText } from '@/ui/markdown/MarkdownText'
import styles from './AnnouncementDialog.module.css'

interface Props {
  isOpen: boolean
  announcement: AnnouncementDialog_announcement$key | null | undefined
  /** Called when the dialog should close, because of its button or otherwise. */
  onSubmit: () => void
  backdropDismiss?: boolean
}

/** One announcement. When it is about a place, its button leads there. */
export function AnnouncementDialog({ isOpen, onSubmit, backdropDismiss = false, ...props }: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const announcement = useFragmentData(
    graphql`
      fragment AnnouncementDialog_announcement on RealityChannelSourceAnnouncement {
        title
        bodyMd
        latitude
        longitude
      }
    `,
    props.announcement,
  )
  // There is no map inside Grimhollow.
  const place = isEmbeddedInGrimh ? null : toLatLng(announcement)

  const act = () => {
    if (place) navigate(getMapLocationPath(place))
    onSubmit()
  }
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={onSubmit}
      backdropDismiss={backdropDismiss}
      contentClassName={styles.dialog}
    >
      <DialogCard
        title={<DialogTitle variant="h2">{announcement?.title}</DialogTitle>}
        buttons={
          <>
            <UIButton onClick={act}>{t(place ? 'TAKE_ME_THERE' : 'GOT_IT')}</UIButton>
            {place && (
              <UIButton color="light" onClick={onSubmit}>
                {t('NOT_NOW')}
              </UIButton>
            )}
          </>
        }
      >
        <div className={styles.text}>
          <MarkdownText md={announcement?.bodyMd ?? ''} />
        </div>
      </DialogCard>
    </UIDialog>
  )
}
