import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { DialogTitle } from '../dialogs/DialogTitle'
import type { StaticImage } from '../images/StaticImage'
import { UIImage } from '../images/UIImage'
import { UIText } from '../text/UIText'
import styles from './PermissionRequest.module.css'

interface Props {
  picture: StaticImage
  title: string
  description: string
  /** What to do in the phone's settings, in this order. */
  steps: readonly { icon: ReactNode; text: string }[]
  acceptText: string
  onAccept: () => unknown
  /** Without it there is only the way on. */
  onDecline?: () => void
}

/** Says what a permission of the phone is good for, and how to give it. */
export function PermissionRequest({
  picture,
  title,
  description,
  steps,
  acceptText,
  onAccept,
  onDecline,
}: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.view}>
      <UIImage src={picture} width={73} className={styles.picture} />
      <DialogTitle variant="h3" weight="bold">
        {title}
      </DialogTitle>
      <UIText variant="subtitle1" color="dark">
        {description}
      </UIText>
      {steps.length > 0 && (
        <ol className={styles.steps}>
          {steps.map(({ icon, text }) => (
            <li key={text} className={styles.step}>
              <span className={styles.icon}>{icon}</span>
              <UIText variant="subtitle2">{text}</UIText>
            </li>
          ))}
        </ol>
      )}
      <div className={styles.buttons}>
        <UIAsyncButton expand="block" onClick={onAccept}>
          <UIText weight="bold" textTransform="uppercase">
            {acceptText}
          </UIText>
        </UIAsyncButton>
        {onDecline && (
          <UIAsyncButton expand="block" color="light" onClick={onDecline}>
            <UIText weight="bold" textTransform="uppercase">
              {t('NOT_NOW')}
            </UIText>
          </UIAsyncButton>
        )}
      </div>
    </div>
  )
}
