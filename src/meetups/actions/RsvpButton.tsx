import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './RsvpButton.module.css'
import { useRsvpButton } from './useRsvpButton'

/** The button for the next step: join the meetup, check in, or change the answer. Only text if there is none left. */
export function RsvpButton() {
  const { t } = useTranslation()
  const { isButton, look, buttonProps } = useRsvpButton()
  const { text, icon, color, fill, dataTestListId } = look
  const label = (
    <>
      {t(text)}
      {icon && <UIIcon icon={icon} size={20} />}
    </>
  )
  if (!isButton) {
    return (
      <UIText variant="h5" weight="bold" color={color} className={styles.done}>
        {label}
      </UIText>
    )
  }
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
      {label}
    </UIAsyncButton>
  )
}
