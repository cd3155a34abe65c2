import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useLoadAhead } from '@/core/loading/useLoadAhead'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useClosedDialogCheck } from '@/ui/dialogs/useClosedDialogCheck'
import { useDialog } from '@/ui/dialogs/useDialog'
import { NewMessageFabIcon } from '@/ui/icons/NewMessageFabIcon'
import { useMotion } from '@/ui/motion/useMotion'
import { TestIds } from '@/ui/test-ids'
import { useTellFailure } from '@/ui/toasts/useTellFailure'
import { createConversationOnce } from './createConversationOnce'
import { getGroupRefusal } from './getGroupRefusal'
import styles from './NewMessageButton.module.css'

const NewMessageDialog = lazyPart(() => import('./NewMessageDialog'))

interface Props {
  /** Whether it slides out of sight. */
  isHidden: boolean
  /** Called when a conversation has begun, before the app goes there. */
  onCreate: () => void
}

/** The button also fades, since the side of a wide window is far away. */
const comeFromSide = (position: number) => ({
  transform: `translateX(${(1 - position) * 120}%)`,
  opacity: position,
})

/** A button that floats over the list and leads to a new conversation. */
export function NewMessageButton({ isHidden, onCreate }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const tellFailure = useTellFailure('NewMessageButton')
  useLoadAhead(NewMessageDialog)
  const button = useMotion<HTMLButtonElement>(!isHidden, comeFromSide, { motion: { durationMs: 300 } })
  /** It is kept when the dialog is closed after a lost answer: the next conversation may be with the same people. */
  const createConversation = useRef<ReturnType<typeof createConversationOnce>>(undefined)

  const { open, close, dialog, isOpen } = useDialog((_, controls) => (
    <NewMessageDialog {...controls} onSubmit={createDM} />
  ))
  const watchDialog = useClosedDialogCheck(isOpen)

  const createDM = async (userIds: string[]) => {
    const isStillOpen = watchDialog()
    let channelId: string
    try {
      createConversation.current ??= createConversationOnce(environment)
      channelId = await createConversation.current(userIds)
    } catch (error) {
      return tellFailure('CreateDMChannelMutation', 'createDM', error, t(getGroupRefusal(error)))
    }
    // Don't navigate if the person has closed the dialog meanwhile.
    if (!isStillOpen()) return
    createConversation.current = undefined
    close()
    onCreate()
    entryPointTracker.addEntryPoint(EntryPoint.MESSAGES_CREATE_DM)
    navigate(getDmChannelPath(channelId), { state: LEAVE_BY_STEP_BACK })
  }
  return (
    <>
      <button
        ref={button}
        type="button"
        aria-label={t('NEW_MESSAGE')}
        inert={isHidden}
        className={styles.button}
        data-test-id={TestIds.CreateNewDirectMessageButtonId}
        onClick={() => open()}
      >
        <NewMessageFabIcon />
      </button>
      {dialog}
    </>
  )
}
