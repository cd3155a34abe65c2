import { useState } from 'react'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { PlayerGuidelinesDialog } from '@/ui/dialogs/PlayerGuidelinesDialog'
import { UIAvatar } from '@/ui/people/UIAvatar'
import styles from './ClubGuidelines.module.css'
import { getClubGuidelineKey } from './getClubGuidelineKey'

interface Props {
  club: { readonly id: string; readonly name: string; readonly avatarUrl: string | null | undefined }
  /** Whether something else has to be asked first, or another page is in front. */
  isWaiting: boolean
  handleDismiss: () => void
}

/** Asks once in each group whether the person agrees to the guidelines. */
export function ClubGuidelines({ club: { id, name, avatarUrl }, isWaiting, handleDismiss }: Props) {
  const { hasSeen, markInteraction } = useUserInteraction()
  // The backend's response may come later, or never.
  const [isAnswered, setIsAnswered] = useState(false)
  const key = getClubGuidelineKey(id)
  const dismiss = () => {
    setIsAnswered(true)
    handleDismiss()
  }
  return (
    <PlayerGuidelinesDialog
      isOpen={!isWaiting && !isAnswered && !hasSeen(key)}
      renderDialogHeader={() => (
        <div className={styles.header}>
          <UIAvatar avatarUrl={avatarUrl} name={name} size={100} avatarStyle="square" textColor="white" />
          <DialogTitle variant="h2">{name}</DialogTitle>
        </div>
      )}
      acceptGuidelines={() => {
        setIsAnswered(true)
        void markInteraction(key)
      }}
      dismissGuidelines={dismiss}
      closeDialog={dismiss}
    />
  )
}
