import { useQuillmarPage } from '../navigation/page/QuillmarPageContext'
import { useOnReturn } from '../state/useOnReturn'
import { type RefreshOptions, useRefresh } from './QueryViewContext'

/** Refreshes the surrounding query at each return to the page. A response from the last minute will do. */
export function useRefreshOnReturn(options?: Pick<RefreshOptions, 'keepsPages'>): void {
  const refresh = useRefresh()
  useOnReturn(useQuillmarPage().isInteractive, () => refresh({ ...options, force: false }))
}
