import type { ComponentProps } from 'react'
import { RowCheckbox } from '@/ui/inputs/RowCheckbox'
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
    end={<RowCheckbox aria-label={row.name} checked={isSelected} />}
  />
)
