import { type ComponentProps, useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import HostInstructionDialog from './HostInstructionDialog'

interface Props extends Omit<ComponentProps<typeof HostInstructionDialog>, 'showDontShowAgainCheckbox'> {
  /** Whether the chat has closed. Nobody has to be invited then, unless the host asks how. */
  hasClosed: boolean
}

/** Shows hosts how to invite the others when they come, until they have had enough of it, and on demand (`isOpen`). */
export function HostInstructions({ hasClosed, isOpen, close, ...raid }: Props) {
  const { hasSeen } = useUserInteraction()
  const [isFirstOpen, setIsFirstOpen] = useState(
    () =>
      !hasClosed &&
      // The others may have left since.
      raid.members.length > 0 &&
      !hasSeen(InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG),
  )
  return (
    <>
      <HostInstructionDialog {...raid} isOpen={isFirstOpen} close={() => setIsFirstOpen(false)} />
      <HostInstructionDialog {...raid} isOpen={isOpen} close={close} showDontShowAgainCheckbox={false} />
    </>
  )
}
