import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { NewMessageFabIcon } from '@/ui/icons/NewMessageFabIcon'
import { useMotion } from '@/ui/motion/useMotion'
import { TestIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { createConversationOnce } from './createConversationOnce'
import { getGroupRefusal } from './getGroupRefusal'
import styles from './NewMessageButton.module.css'

const NewMessageDialog = lazyPart(() => import('./NewMessageDialog'))

interface Props {
  /** Whether it slides out of sight. */
  isHidden: boolean
}

/** The button also fades, since the side of a wide window is far away. */
const comeFromSide = (position: number) => ({
  transform: `translateX(${(1 - position) * 120}%)`,
  opacity: position,
})

/** A button that floats over the list and leads to a new conversation. */
export function NewMessageButton({ isHidden }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const reportFailure = useReportFailure('NewMessageButton')
  usePreload(NewMessageDialog)
  const button = useMotion<HTMLButtonElement>(!isHidden, comeFromSide, { motion: { durationMs: 300 } })
  /** It is kept when the dialog is closed after a lost answer: the next conversation may be with the same people. */
  const createConversation = useRef<ReturnType<typeof createConversationOnce>>(undefined)

  const { open, close, dialog, isOpen } = useDialog((_, controls) => (
    <NewMessageDialog {...controls} onSubmit={createDM} />
  ))
  const watchDialog = useStillOpenCheck(isOpen)

  const createDM = async (userIds: string[]) => {
    const isStillOpen = watchDialog()
    let channelId: string
    try {
      createConversation.current ??= createConversationOnce(environment)
      channelId = await createConversation.current(userIds)
    } catch (error) {
      return reportFailure('CreateDMChannelMutation', 'createDM', error, t(getGroupRefusal(error)))
    }
    // Don't navigate if the person has since closed the dialog.
    if (!isStillOpen()) return
    createConversation.current = undefined
    close()
    entryPointTracker.addEntryPoint(EntryPoint.MESSAGES_CREATE_DM)
    navigate(getDmChannelPath(channelId), { state: GO_BACK_ON_CLOSE })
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
