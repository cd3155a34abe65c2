import { t } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import { UIImage } from '../images/UIImage'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import type { Toast } from './createToasts'
import { FeedbackIcon } from './FeedbackIcon'
import styles from './ToastContent.module.css'

const TEST_IDS = {
  error: TestIds.ToastErrorMessageId,
  success: TestIds.ToastSuccessMessageId,
  feedback: undefined,
}

export const ToastContent = ({ toast }: { toast: Toast }) =>
  toast.kind === 'message' ? (
    (toast.renderCustomContent?.() ?? <Message {...toast} />)
  ) : (
    <div className={styles.row} data-test-id={TEST_IDS[toast.kind]}>
      {toast.kind === 'feedback' && <FeedbackIcon name={toast.icon} />}
      <UIText
        variant="h5"
        weight="bold"
        className={classNames(styles.text, toast.isCentered && styles.centered)}
      >
        {toast.messageText}
      </UIText>
    </div>
  )

const Message = ({ srcImage, srcText, headerText, messageText }: Toast) => (
  <div className={styles.message}>
    {srcImage && srcText && (
      <div className={styles.source}>
        <UIImage src={srcImage} alt={t('LOGO')} className={styles.logo} />
        <UIText variant="h5" weight="medium" color="medium">
          {srcText}
        </UIText>
      </div>
    )}
    {headerText && (
      <UIText variant="h4" weight="bold" color="dark">
        {headerText}
      </UIText>
    )}
    {messageText && (
      <UIText variant="h5" weight="medium" color="dark">
        {messageText}
      </UIText>
    )}
  </div>
)
