import { UIAsyncButton } from '../buttons/UIAsyncButton'
import styles from './PrimaryBlockButton.module.css'

interface Props {
  text: string
  /** While its promise runs, the button is busy. */
  onClick?: () => unknown
  disabled?: boolean
}

/** The wide button that leads to the next step. */
export const PrimaryBlockButton = ({ text, onClick, disabled }: Props) => (
  <UIAsyncButton expand="block" className={styles.block} disabled={disabled} onClick={() => onClick?.()}>
    {text}
  </UIAsyncButton>
)
