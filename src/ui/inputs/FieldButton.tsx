import type { ReactNode } from 'react'
import { joinList } from '@/core/i18n/joinTexts'
import { classNames } from '../classNames'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import field from './Field.module.css'
import styles from './FieldButton.module.css'
import { FieldLabel } from './FieldLabel'

interface Props {
  label: string
  /** What was chosen. */
  text: string | undefined
  placeholder?: string
  /** Smaller, below the text. */
  details?: readonly string[]
  /** A picture of what was chosen. */
  start?: ReactNode
  /** Shown at the end, to indicate that the field opens something. */
  icon?: string
  /** Opens the page where the value is selected. Without it, the field is read-only. */
  onClick?: () => void
  /** Shown after the text, such as a button that clears the field. */
  end?: ReactNode
  dataTestId?: string
}

/** A form field whose value is selected on another page. */
export function FieldButton({
  label,
  text,
  placeholder,
  details = [],
  start,
  icon,
  onClick,
  end,
  dataTestId,
}: Props) {
  const content = (
    <>
      {start}
      <span className={styles.texts}>
        <UIText weight="bold" color={text ? 'dark' : 'medium'} className={styles.text}>
          {text || placeholder}
        </UIText>
        {details.map((line) => (
          <UIText key={line} variant="h5" color="medium">
            {line}
          </UIText>
        ))}
      </span>
      {icon && <UIIcon icon={icon} size={16} color="medium" />}
    </>
  )
  return (
    <div>
      <FieldLabel>{label}</FieldLabel>
      <div className={classNames(field.box, styles.field)} data-test-id={dataTestId}>
        {onClick ? (
          <button
            type="button"
            aria-label={joinList([label, text || placeholder])}
            className={styles.content}
            onClick={onClick}
          >
            {content}
          </button>
        ) : (
          <div className={styles.content}>{content}</div>
        )}
        {end}
      </div>
    </div>
  )
}
