import { useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import type { ChatToJoin, PoiChat } from './PoiChatContext'
import { PoiChatType } from './PoiChatType'

interface ShownChat {
  entityId: string
  type: PoiChatType
  isOpen: boolean
}

/** Returns the value for a `PoiChatContext`, and what its drawer shows. */
export function usePoiChatDrawer() {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showFeedbackToast } = useToast()
  const [shown, setShown] = useState<ShownChat>()
  /** The chat that the person has asked to join, unless they have done something else since. */
  const awaited = useRef<ChatToJoin>(undefined)

  const poiChat = useMemo((): PoiChat => {
    const hide = () => {
      awaited.current = undefined
      setShown((shown) => shown && { ...shown, isOpen: false })
    }
    return {
      viewPoiChat(entityId, type = PoiChatType.POI) {
        awaited.current = undefined
        setShown({ entityId, type, isOpen: true })
      },
      hidePoiChat: hide,
      async joinPoiChat(chat) {
        awaited.current = chat
        try {
          const { JoinEphemeralChatMutation } = await loadWithRetry(
            () => import('./presence/JoinEphemeralChatMutation'),
          )
          await JoinEphemeralChatMutation.commit(environment, chat)
        } catch (error) {
          logError('JoinEphemeralChatMutation.commit', 'joinPoiChat', 'PoiChatProvider', error)
          if (awaited.current === chat) showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
        }
        return awaited.current === chat
      },
      async leavePoiChat(currentEphemeralChatId) {
        hide()
        try {
          const { LeaveEphemeralChatMutation } = await loadWithRetry(
            () => import('./presence/LeaveEphemeralChatMutation'),
          )
          await LeaveEphemeralChatMutation.commit(environment, currentEphemeralChatId)
        } catch (error) {
          logError('LeaveEphemeralChatMutation.commit', 'leavePoiChat', 'PoiChatProvider', error)
          return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
        }
        showFeedbackToast(t('YOU_HAVE_LEFT_THE_CHAT'), 'none', true)
      },
    }
  }, [environment, t, showErrorToast, showFeedbackToast])

  return { poiChat, shown, clearPoiChat: () => setShown(undefined) }
}
