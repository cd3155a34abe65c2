import type { ComponentProps } from 'react'
import { UICheckbox } from './UICheckbox'

/**
 * The check box at the end of a row. It is only for show: the whole row is the check box for taps, keyboards and screen
 * readers.
 */
export const RowCheckbox = (
  props: Pick<ComponentProps<typeof UICheckbox>, 'aria-label' | 'checked' | 'disabled'>,
) => (
  <span inert>
    <UICheckbox {...props} isControlled />
  </span>
)
