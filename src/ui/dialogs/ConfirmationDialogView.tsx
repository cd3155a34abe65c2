import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { SideBySide } from '../buttons/SideBySide'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { UIButton, type UIButtonProps } from '../buttons/UIButton'
import { explainFailure } from '../errors/explainFailure'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import styles from './ConfirmationDialogView.module.css'
import { DialogCard } from './DialogCard'
import { DialogTitle } from './DialogTitle'

type ButtonLook = Pick<UIButtonProps, 'color' | 'fill'>

const BUTTON_PRESETS = {
  DEFAULT: { confirm: { color: 'danger' }, cancel: { color: 'light' } },
  /** For a question before somebody skips a step: the button that stays there stands out. */
  CONFIRM_SKIP: { confirm: { color: 'primary' }, cancel: { color: 'medium', fill: 'clear' } },
} satisfies Record<string, Record<'confirm' | 'cancel', ButtonLook>>

export interface ConfirmationDialogViewProps {
  title?: ReactNode
  renderTitle?: () => ReactNode
  description?: ReactNode
  renderDescription?: () => ReactNode
  children?: ReactNode
  /** The cancel button only shows with this, and the confirm button only with `onConfirm`. */
  onCancel?: () => void
  cancelBtnText?: string
  /** If this rejects, the dialog shows the error's message and stays open for another try. */
  onConfirm?: () => unknown
  confirmBtnText?: string
  confirmBtnColor?: UIButtonProps['color']
  /** How the buttons look. */
  presetBtnConfig?: keyof typeof BUTTON_PRESETS
  renderConfirmBtn?: (isConfirming: boolean) => ReactNode
  onConfirmSuccess?: () => void
}

const getReason = (failure: unknown): string =>
  typeof failure === 'string' ? failure : ((failure as Error | undefined)?.message ?? '')

/** The content of a dialog that asks one question or says one thing. */
export function ConfirmationDialogView({
  title,
  renderTitle,
  description,
  renderDescription,
  children,
  onCancel,
  cancelBtnText,
  onConfirm,
  confirmBtnText,
  presetBtnConfig = 'DEFAULT',
  confirmBtnColor = BUTTON_PRESETS[presetBtnConfig].confirm.color,
  renderConfirmBtn,
  onConfirmSuccess,
}: ConfirmationDialogViewProps) {
  const { t } = useTranslation()
  const [isConfirming, setIsConfirming] = useState(false)
  const [error, setError] = useState('')

  const confirm = async () => {
    if (isConfirming) return
    setIsConfirming(true)
    setError('')
    try {
      await onConfirm?.()
    } catch (failure) {
      setIsConfirming(false)
      setError(explainFailure(getReason(failure)))
      logError('onConfirm', 'onConfirm', 'ConfirmationDialogView', failure)
      return
    }
    setIsConfirming(false)
    onConfirmSuccess?.()
  }

  return (
    <DialogCard
      kind="question"
      title={renderTitle?.() ?? (title && <DialogTitle>{title}</DialogTitle>)}
      buttons={
        <SideBySide>
          {onCancel && (
            <UIButton
              {...BUTTON_PRESETS[presetBtnConfig].cancel}
              dataTestId={TestIds.ModalCancelBtnId}
              onClick={() => onCancel()}
            >
              {cancelBtnText ?? t('CANCEL')}
            </UIButton>
          )}
          {onConfirm &&
            (renderConfirmBtn?.(isConfirming) ?? (
              <UIAsyncButton color={confirmBtnColor} dataTestId={TestIds.ModalConfirmBtnId} onClick={confirm}>
                {confirmBtnText ?? t('CONFIRM')}
              </UIAsyncButton>
            ))}
        </SideBySide>
      }
    >
      {renderDescription?.() ??
        (description && (
          <UIText variant="h4" weight="medium" color="dark">
            {description}
          </UIText>
        ))}
      {children && <div className={styles.content}>{children}</div>}
      {error && (
        <div role="alert" className={styles.error}>
          <UIText variant="body2" color="danger">
            {error}
          </UIText>
        </div>
      )}
    </DialogCard>
  )
}
