import compassOutline from 'ionicons/svg/compass-outline.svg?raw'
import type { ReactNode } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '../buttons/UIButton'
import { classNames } from '../classNames'
import { UIIcon } from '../text/UIIcon'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import centred from './centred.module.css'
import styles from './NotFoundPage.module.css'

interface Props {
  /** The button that leads away, null for none. By default, it leads to the app's first page. */
  children?: ReactNode
}

export default function NotFoundPage({ children }: Props) {
  const { t } = useTranslation()
  return (
    <main className={classNames(centred.column, styles.page)}>
      <UIIcon icon={compassOutline} size={40} color="dark" />
      <UISpacer h={16} />
      <h1>
        <UIText variant="h3" weight="bold" color="dark">
          {t('OOPS_THIS_PAGE_ISNT_AVAILABLE')}
        </UIText>
      </h1>
      <UISpacer h={16} />
      {children !== undefined ? (
        children
      ) : (
        // From there, the phone's back button has to lead to the game, not back here.
        <UIButton href="/" replace={isEmbedded}>
          {t('BACK_TO_HOME')}
        </UIButton>
      )}
    </main>
  )
}
