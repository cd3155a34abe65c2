import type { ComponentProps } from 'react'
import { UICheckbox } from '@/ui/inputs/UICheckbox'
import { PictureRow } from '@/ui/lists/PictureRow'

interface Props extends Pick<ComponentProps<typeof PictureRow>, 'picture' | 'details'> {
  name: string
  isSelected: boolean
  onPick: () => void
}

/** A recipient in a list. A tap chooses it; only the choice of another takes that back. */
export const ShareRecipientRow = ({ isSelected, onPick, ...row }: Props) => (
  <PictureRow
    {...row}
    isChecked={isSelected}
    onClick={onPick}
    dataTestName={row.name}
    end={
      // The row is the check box for keyboards and readers, and takes the taps.
      <span inert>
        <UICheckbox aria-label={row.name} isControlled checked={isSelected} />
      </span>
    }
  />
)
