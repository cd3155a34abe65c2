import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'

/**
 * Returns a check to call before a card opens a chat, the share dialog or directions. Inside Morletta, none of these
 * can open: the check shows how to get the phone app, and returns false.
 */
export function useLeaveGameCheck(): () => boolean {
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  return () => {
    if (isEmbeddedInMrl) showGetQuillmarDialog()
    return !isEmbeddedInMrl
  }
}
