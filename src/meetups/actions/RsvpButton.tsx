import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './RsvpButton.module.css'
import { useRsvpButton } from './useRsvpButton'

/** The button for the next step: join the meetup, check in, or change the answer. */
export function RsvpButton() {
  const { t } = useTranslation()
  const { look, buttonProps } = useRsvpButton()
  const { text, icon, color, fill, dataTestListId } = look
  return (
    <UIAsyncButton
      {...buttonProps}
      color={color}
      fill={fill}
      size="small"
      className={styles.button}
      btnContentClassName={styles.label}
      dataTestListId={dataTestListId}
    >
      {t(text)}
      {icon && <UIIcon icon={icon} size={20} />}
    </UIAsyncButton>
  )
}
