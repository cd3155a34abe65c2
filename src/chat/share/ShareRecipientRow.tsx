import type { ComponentProps } from 'react'
import { UICheckbox } from '@/ui/inputs/UICheckbox'
import { PictureRow } from '@/ui/lists/PictureRow'

interface Props extends Pick<ComponentProps<typeof PictureRow>, 'picture' | 'details'> {
  name: string
  isSelected: boolean
  onPick: () => void
}

/** A recipient in a list. A second tap does not deselect it; selecting another one does. */
export const ShareRecipientRow = ({ isSelected, onPick, ...row }: Props) => (
  <PictureRow
    {...row}
    isChecked={isSelected}
    onClick={onPick}
    dataTestName={row.name}
    end={
      // Purely visual: the whole row is the check box for taps, keyboards and screen readers.
      <span inert>
        <UICheckbox aria-label={row.name} isControlled checked={isSelected} />
      </span>
    }
  />
)
