import { type ReactNode, useState } from 'react'
import { RadioGroup } from '../pickers/RadioGroup'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import { LabelledToggle } from './LabelledToggle'
import styles from './ToggleGroup.module.css'

export interface ToggleOption<Value> {
  name: string
  value: Value
}

interface Props<Value> {
  label: string
  value: Value
  onOptionChanged: (value: Value) => void
  /** What can be chosen while it is on. */
  options?: readonly ToggleOption<Value>[]
  /** Shows a switch. Without one, the setting is always on. */
  toggleable?: boolean
  disabled?: boolean
  /** The value while the setting is off: by default, false. */
  disabledValue?: Value
  /** The value that the switch sets if there are no options: by default, true. */
  enabledValue?: Value
  /** Draws the label instead of the usual text. */
  renderCustomLabel?: (isGreyed: boolean) => ReactNode
  toggleOnColor?: ThemeColor
  /** Shown below the setting. */
  explanation?: ReactNode
}

/** One setting. Its value is kept by the parent. */
export function ToggleGroup<Value extends string | boolean>({
  label,
  value,
  onOptionChanged,
  options = [],
  toggleable = false,
  disabled: isGreyed = false,
  disabledValue = false as Value,
  enabledValue = true as Value,
  renderCustomLabel,
  toggleOnColor = 'success',
  explanation,
}: Props<Value>) {
  const isOn = !toggleable || value !== disabledValue
  /** The value when the setting was first drawn, which turning the switch on again restores. */
  const [remembered] = useState(isOn ? value : (options[0]?.value ?? enabledValue))

  const turn = (isTurnedOn: boolean) => {
    const next = isTurnedOn ? remembered : disabledValue
    // The switch also fires this event when a render has changed `checked`, which is not a change by the person.
    if (isTurnedOn !== isOn) onOptionChanged(next)
  }
  const renderLabel = () =>
    renderCustomLabel?.(isGreyed) ?? (
      <UIText variant="h4" weight="bold" color="dark" className={isGreyed ? styles.greyed : undefined}>
        {label}
      </UIText>
    )
  return (
    <>
      <div className={styles.group}>
        {toggleable ? (
          <LabelledToggle
            customRenderUIText={renderLabel}
            className={styles.label}
            color={toggleOnColor}
            checked={isOn}
            disabled={isGreyed}
            onionChange={({ detail }) => turn(detail.checked)}
          />
        ) : (
          <div className={styles.label}>{renderLabel()}</div>
        )}
        {options.length > 0 && (
          <RadioGroup
            aria-label={label}
            radioItems={options.map(({ name, value }) => ({ id: name, label: name, value: String(value) }))}
            value={String(value)}
            disabled={isGreyed || !isOn}
            onChange={(text) => onOptionChanged(options.find(({ value }) => String(value) === text)!.value)}
          />
        )}
      </div>
      {explanation && (
        <p className={styles.explanation}>
          <UIText variant="h5" weight="medium" color="medium">
            {explanation}
          </UIText>
        </p>
      )}
    </>
  )
}
