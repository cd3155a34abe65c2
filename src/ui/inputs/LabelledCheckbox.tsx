import { classNames } from '../classNames'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './LabelledCheckbox.module.css'
import { UICheckbox } from './UICheckbox'

interface Props {
  label: string
  checked: boolean
  onChange: (checked: boolean) => void
  /** The colour of the box. */
  color?: ThemeColor
  className?: string
}

/** A check box with a text beside it. A tap on either ticks it. */
export const LabelledCheckbox = ({ label, checked, onChange, color, className }: Props) => (
  <div className={classNames(styles.choice, className)}>
    <UICheckbox aria-label={label} checked={checked} color={color} onChange={onChange} />
    {/* biome-ignore lint/a11y/useKeyWithClickEvents: the box beside it takes the keys */}
    {/* biome-ignore lint/a11y/noStaticElementInteractions: as above */}
    <span className={styles.text} onClick={() => onChange(!checked)}>
      <UIText weight="medium" color="dark">
        {label}
      </UIText>
    </span>
  </div>
)
