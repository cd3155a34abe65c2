import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import centred from '@/ui/pages/centred.module.css'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './ClosedBetaView.module.css'

/** For players whom the game does not let into the app yet. */
export function ClosedBetaView() {
  const { t } = useTranslation()
  return (
    <ReturnToGameBanner>
      <main className={classNames(centred.column, styles.page)}>
        <UIImage src={{ ...QUILLMAR_SQUARE_BADGE_IMAGE, width: 96, height: 96 }} />
        <UISpacer h={12} />
        <h1>
          <UIText variant="h2" weight="bold" color="dark">
            {t('ORVENDA_CHAT_IS_IN_CLOSED_BETA')}
          </UIText>
        </h1>
        <UISpacer h={12} />
        <UIText variant="h3" weight="medium" color="dark">
          {t('PLEASE_CHECK_BACK_SOON')}
        </UIText>
      </main>
    </ReturnToGameBanner>
  )
}
