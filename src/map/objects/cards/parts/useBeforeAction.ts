import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'

/**
 * Asked before somebody chats, shares or sets out from a card; false keeps them where they are. The creature game lets
 * nobody leave it: there they see how to get the phone app.
 */
export function useBeforeAction(): () => boolean {
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  return () => {
    if (isEmbeddedInMrl) showGetQuillmarDialog()
    return !isEmbeddedInMrl
  }
}
