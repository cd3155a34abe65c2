import { type ReactNode, useId } from 'react'
import { logError } from '@/core/reporting/logError'
import { classNames } from '../classNames'
import { UIText } from '../text/UIText'
import styles from './RadioGroup.module.css'
import { RadioMark } from './RadioMark'

export interface RadioItem {
  id: string
  value: string
  label: string
  /** Draws the row instead of the label. */
  renderLabel?: () => ReactNode
  disabled?: boolean
}

interface Props<Item extends RadioItem> {
  /** What is chosen here, for people who can't see the text above. */
  'aria-label': string
  radioItems: readonly Item[]
  /** The value of the selected item. */
  value: string
  onChange: (value: string) => void
  /** Called on every tap, even on a disabled item, for instance to say why it is disabled. */
  onClickRadioItem?: (item: Item) => void
  disabled?: boolean
  /** The class of each row. */
  className?: string
  /** The class of the selected row. */
  selectedClassName?: string
}

/** A few options, of which one is chosen. */
export function RadioGroup<Item extends RadioItem>({
  'aria-label': label,
  radioItems,
  value,
  onChange,
  onClickRadioItem,
  disabled,
  className,
  selectedClassName,
}: Props<Item>) {
  const name = useId()

  const choose = (item: Item) => {
    if (disabled || item.disabled) return
    if (item.value == null) {
      const error = new Error(`The radio group item "${item.id}" has no value: ${item.value}`)
      return logError('select', 'onChange', 'RadioGroup', error)
    }
    onChange(item.value)
  }

  return (
    <div role="radiogroup" aria-label={label}>
      {radioItems.map((item) => {
        const isSelected = item.value === value
        return (
          <label
            key={item.id}
            className={classNames(styles.row, className, isSelected && selectedClassName)}
            data-test-name={item.label}
          >
            <input
              type="radio"
              name={name}
              className={styles.input}
              checked={isSelected}
              // With the attribute `disabled`, it would get no taps, and the keyboard would skip it.
              aria-disabled={disabled || item.disabled}
              onClick={() => onClickRadioItem?.(item)}
              onChange={() => choose(item)}
            />
            <span className={styles.label}>
              {item.renderLabel?.() ?? (
                <UIText variant="h4" weight="medium" color="dark">
                  {item.label}
                </UIText>
              )}
            </span>
            <RadioMark isSelected={isSelected} color="primary" />
          </label>
        )
      })}
    </div>
  )
}
