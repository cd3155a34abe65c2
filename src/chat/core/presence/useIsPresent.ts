import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'

/** Whether the person is looking at the conversation that this is in. Dialogs over it make no difference. */
export function useIsPresent(): boolean {
  const { isInteractive } = useQuillmarPage()
  return useIsAppActive() && isInteractive
}
