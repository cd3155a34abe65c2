import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '../text/UIText'
import { useToast } from '../toasts/ToastContext'
import { ConfirmCard } from './ConfirmCard'
import styles from './PermissionRequest.module.css'

interface Props {
  picture: ReactNode
  title: string
  description: string
  /** What to do in the phone's settings, in this order. */
  steps?: readonly { icon: ReactNode; text: string }[]
  acceptText: string
  /** If this rejects, the person is told to try again. */
  onAccept: () => unknown
  /** Without it, there is no button to decline. */
  onDecline?: () => void
}

/** Explains what a phone permission is needed for, and how to grant it. */
export function PermissionRequest({ steps = [], acceptText, onAccept, onDecline, ...card }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const accept = async () => {
    try {
      await onAccept()
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      throw error
    }
  }
  return (
    <ConfirmCard
      {...card}
      renderBodyContent={() =>
        steps.length > 0 && (
          <ol className={styles.steps}>
            {steps.map(({ icon, text }) => (
              <li key={text} className={styles.step}>
                <span className={styles.icon}>{icon}</span>
                <UIText variant="subtitle2">{text}</UIText>
              </li>
            ))}
          </ol>
        )
      }
      confirmBtnText={acceptText}
      onConfirm={accept}
      onCancel={onDecline}
    />
  )
}
