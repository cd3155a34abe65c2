import { createContext, useContext } from 'react'
import type { ShareRecipientSource } from '@/chat/share/ShareRecipient'

export interface ShareRequest {
  mapObjectId: string
  /** The title and the link that other apps get. */
  externalLinkTitle: string
  externalLinkUrl: string
  /** Reported to analytics when somebody shares. Without it, nothing is reported. */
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
