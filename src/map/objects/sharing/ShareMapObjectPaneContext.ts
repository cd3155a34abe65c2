import { createContext, useContext } from 'react'
import type { ShareRecipientSource } from '@/chat/share/ShareRecipient'

export interface ShareRequest {
  mapObjectId: string
  /** What other apps are given. */
  externalLinkTitle: string
  externalLinkUrl: string
  /** Goes along when somebody shares. Without it, nothing is told to analytics. */
  analyticsPayload?: object
  /** In the order in which they are offered. */
  sources: readonly ShareRecipientSource[]
}

export interface ShareMapObjectPaneOpener {
  openShareMapObjectPane(request: ShareRequest): void
}

export const ShareMapObjectPaneContext = createContext<ShareMapObjectPaneOpener>({
  openShareMapObjectPane: () => {},
})

export const useShareMapObject = (): ShareMapObjectPaneOpener => useContext(ShareMapObjectPaneContext)
