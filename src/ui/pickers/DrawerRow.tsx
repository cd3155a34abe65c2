import type { ReactNode } from 'react'
import { UISpinner } from '../text/UISpinner'
import { UIText } from '../text/UIText'
import styles from './DrawerRow.module.css'
import { RadioMark } from './RadioMark'

interface Props {
  title: string
  subtitle?: string
  renderIcon?: () => ReactNode
  /** Right after the title. */
  renderTitleIcon?: () => ReactNode
  isSelected?: boolean
  isLoading?: boolean
  onClick: () => void
  dataTestId?: string
}

/** One of a drawer's choices, which a tap applies at once. */
export const DrawerRow = ({
  title,
  subtitle,
  renderIcon,
  renderTitleIcon,
  isSelected = false,
  isLoading = false,
  onClick,
  dataTestId,
}: Props) => (
  <button
    type="button"
    aria-pressed={isSelected}
    aria-busy={isLoading}
    className={styles.row}
    data-test-id={dataTestId}
    onClick={onClick}
  >
    {renderIcon?.()}
    <span className={styles.text}>
      <span className={styles.title}>
        <UIText variant="h4" weight="bold">
          {title}
        </UIText>
        {renderTitleIcon?.()}
      </span>
      {subtitle && <UIText variant="h5">{subtitle}</UIText>}
    </span>
    {isLoading ? <UISpinner size={20} color="dark" /> : <RadioMark isSelected={isSelected} />}
  </button>
)
