import type { JSX, ReactNode } from 'react'

type Wheel = JSX.IntrinsicElements['ion-datetime']

interface Props
  extends Pick<
    Wheel,
    'presentation' | 'min' | 'max' | 'locale' | 'minuteValues' | 'preferWheel' | 'disabled'
  > {
  /** ISO 8601, or empty for none. */
  isoDate: string | null | undefined
  /** Gets the wheel's value when the person presses DONE. */
  updateDate: (value: string) => void
  /** In the tokens of the date library, such as "MM/DD/YYYY". */
  format: string
  /** "Enter Date" without it; an empty one shows nothing. */
  placeholder?: string
  label?: string
  doneText?: string
  cancelText?: string
  /** Draws the field instead of the usual one. */
  renderSelectedDate?: (open: () => void) => ReactNode
  selectedDateClassName?: string
  dialogClassName?: string
  className?: string
  /** On the wheel. */
  dataTestId?: string
}

export const UIDatePicker = (_: Props) => null
