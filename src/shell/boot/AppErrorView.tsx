import refresh from 'ionicons/svg/refresh.svg?raw'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { BackToGameButton } from '@/embed/frame/BackToGameButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './AppErrorView.module.css'

const APP_ERROR_RETRY_MS = TimeMs.MINUTE

/** Shown when the app can't run at the moment. With `retry`, it tries again by itself and at the press of a button. */
export function AppErrorView({ retry }: { retry?: () => void }) {
  const { t } = useTranslation()
  return (
    <main className={styles.view}>
      <h1>
        <UIText variant="h2" weight="bold" color="dark">
          {t('WERE_HAVING_TROUBLE_GETTING_THE_FIRE_STARTED')}
        </UIText>
      </h1>
      <UISpacer h={24} />
      <UIText variant="h4" weight="semiBold" color="dark">
        {t('HANG_TIGHT_AS_WE_REKINDLE_THE_FLAME')}
      </UIText>
      {retry && (
        <>
          <UISpacer h={36} />
          <UIButton fill="clear" color="dark" aria-label={t('RETRY')} onClick={retry}>
            <UIIcon icon={refresh} size={48} />
          </UIButton>
          <Poller pollingFn={retry} intervalTimeMs={APP_ERROR_RETRY_MS} />
        </>
      )}
      {isEmbedded && (
        <>
          <UISpacer h={36} />
          <BackToGameButton />
        </>
      )}
    </main>
  )
}
