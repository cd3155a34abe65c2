import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { ConfirmCard } from '../actions/ConfirmCard'
import { UIDialog } from '../dialogs/UIDialog'
import { ChatIcon } from '../icons/ChatIcon'
import { FlareIcon } from '../icons/FlareIcon'
import { GroupIcon } from '../icons/GroupIcon'
import { UIText } from '../text/UIText'
import type { GetQuillmarDialogProps } from './GetQuillmarDialog'
import styles from './GetQuillmarDialogView.module.css'

const ICONS = {
  CHAT_WITH_OTHER_HUNTERS: ChatIcon,
  CHAT_WITH_OTHER_TRAINERS: ChatIcon,
  LIGHT_FLARES_AT_NEARBY_GYMS: FlareIcon,
  CONNECT_WITH_LOCAL_COMMUNITIES: GroupIcon,
}

/** The key of the feature's text. */
export type AppFeature = keyof typeof ICONS

const FEATURES: readonly AppFeature[] = [
  'CHAT_WITH_OTHER_TRAINERS',
  'LIGHT_FLARES_AT_NEARBY_GYMS',
  'CONNECT_WITH_LOCAL_COMMUNITIES',
]

/** How long to wait before leaving the game's web view, so that the link opens first. */
const LEAVE_GAME_DELAY_MS = TimeMs.SECOND

export default function GetQuillmarDialogView({
  isOpen,
  close,
  onDidDismiss,
  contentClassName,
  features = FEATURES,
  renderCustomBody,
}: GetQuillmarDialogProps) {
  const { t } = useTranslation()

  const leaveForApp = async () => {
    await delay(LEAVE_GAME_DELAY_MS)
    AppInterop.logout()
    close()
  }
  const renderFeatures = () => (
    <ul className={styles.features}>
      {features.map((feature) => {
        const Icon = ICONS[feature]
        return (
          <li key={feature} className={styles.feature}>
            <Icon className={styles.icon} />
            <UIText variant="subtitle2" weight="medium" color="dark">
              {t(feature)}
            </UIText>
          </li>
        )
      })}
    </ul>
  )
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      contentClassName={contentClassName}
    >
      <ConfirmCard
        title={t('GET_QUILLMAR')}
        description={t('DOWNLOAD_THE_APP_FOR_FULL_EXPERIENCE')}
        renderBodyContent={renderCustomBody ?? renderFeatures}
        confirmBtnText={t('DOWNLOAD_QUILLMAR_APP')}
        confirmBtnHref={buildAppOpenDeepLink()}
        onConfirm={leaveForApp}
        onCancel={close}
      />
    </UIDialog>
  )
}
