import { type ComponentType, useState } from 'react'
import { BadgeChip, type BadgeChipProps } from './BadgeChip'
import type { InfoDialogProps } from './info/InfoDialogProps'

/** The props that the labels of all programmes share. */
export interface BadgeLabelProps extends Pick<BadgeChipProps, 'text' | 'spacerWidth'> {
  /** Whether a tap explains the programme. */
  canOpenInfoDialog?: boolean
}

interface Props extends BadgeChipProps, BadgeLabelProps {
  InfoDialog: ComponentType<InfoDialogProps>
}

/** A badge with its text, and a dialog that explains it. To keep lists fast, that is only mounted once it opens. */
export function BadgeLabel({ canOpenInfoDialog = false, InfoDialog, ...chip }: Props) {
  const [isOpen, setIsOpen] = useState<boolean>()
  if (!canOpenInfoDialog) return <BadgeChip {...chip} />
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        <BadgeChip {...chip} />
      </button>
      {isOpen !== undefined && <InfoDialog isOpen={isOpen} onClose={() => setIsOpen(false)} />}
    </>
  )
}
