import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'

/** Whether the person looks at the conversation around it. Dialogs over it don't count. */
export function useIsPresent(): boolean {
  const { isInteractive } = useQuillmarPage()
  return useIsAppActive() && isInteractive
}
