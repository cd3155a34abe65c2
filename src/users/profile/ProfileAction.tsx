import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { classNames } from '@/ui/classNames'
import type { ThemeColor } from '@/ui/text/ThemeColor'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './ProfileAction.module.css'

interface Props {
  icon: string
  color: ThemeColor
  className?: string
  label: string
  dataTestId: string
  /** The button is busy until the promise resolves. */
  onClick: () => Promise<unknown>
}

/** An icon button with a label below it. */
export const ProfileAction = ({ icon, label, className, ...button }: Props) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the control is the button
  <label className={styles.action}>
    <UIAsyncButton
      {...button}
      className={classNames(styles.button, className)}
      btnContentClassName={styles.icon}
    >
      <UIIcon icon={icon} size={20} />
    </UIAsyncButton>
    <UIText variant="h5" weight="medium" color="medium">
      {label}
    </UIText>
  </label>
)
