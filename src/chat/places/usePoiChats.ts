import { useMemo, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { JoinEphemeralChatMutation } from './JoinEphemeralChatMutation'
import { LeaveEphemeralChatMutation } from './LeaveEphemeralChatMutation'
import type { PoiChat } from './PoiChatContext'
import { PoiChatType } from './PoiChatType'

interface ShownChat {
  entityId: string
  type: PoiChatType
  isOpen: boolean
}

/** Gives the value for a `PoiChatContext`, and what its drawer shows. */
export function usePoiChats() {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showFeedbackToast } = useToast()
  const [shown, setShown] = useState<ShownChat>()

  const poiChat = useMemo((): PoiChat => {
    const hide = () => setShown((shown) => shown && { ...shown, isOpen: false })
    return {
      viewPoiChat: (entityId, type = PoiChatType.POI) => setShown({ entityId, type, isOpen: true }),
      hidePoiChat: hide,
      async joinPoiChat(chat) {
        try {
          await JoinEphemeralChatMutation.commit(environment, chat)
        } catch (error) {
          logError('JoinEphemeralChatMutation.commit', 'joinPoiChat', 'PoiChatProvider', error)
          showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
        }
      },
      async leavePoiChat(currentEphemeralChatId) {
        hide()
        try {
          await LeaveEphemeralChatMutation.commit(environment, currentEphemeralChatId)
        } catch (error) {
          logError('LeaveEphemeralChatMutation.commit', 'leavePoiChat', 'PoiChatProvider', error)
          return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
        }
        showFeedbackToast(t('YOU_HAVE_LEFT_THE_CHAT'), 'none', true)
      },
    }
  }, [environment, t, showErrorToast, showFeedbackToast])
  return { poiChat, shown }
}
