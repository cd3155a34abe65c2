import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import field from '@/ui/inputs/Field.module.css'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { UIText } from '@/ui/text/UIText'
import styles from './FieldButton.module.css'

interface Props {
  label: string
  /** What was chosen. */
  text: string | undefined
  placeholder?: string
  /** Smaller, below the text. */
  details?: readonly string[]
  /** Opens the page where the value is selected. Without it, the field is read-only. */
  onClick?: () => void
  /** Stands after the text, such as a button that clears the field. */
  end?: ReactNode
  dataTestId?: string
}

/** A form field whose value is selected on another page. */
export function FieldButton({ label, text, placeholder, details = [], onClick, end, dataTestId }: Props) {
  const content = (
    <>
      <UIText weight="bold" color={text ? 'dark' : 'medium'} className={styles.text}>
        {text || placeholder}
      </UIText>
      {details.map((line) => (
        <UIText key={line} variant="h5" color="medium">
          {line}
        </UIText>
      ))}
    </>
  )
  return (
    <div>
      <FieldLabel>{label}</FieldLabel>
      <div className={classNames(field.box, styles.field)} data-test-id={dataTestId}>
        {onClick ? (
          <button
            type="button"
            aria-label={[label, text || placeholder].join(', ')}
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
