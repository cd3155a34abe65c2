import { lazyPart } from '@/core/loading/lazyPart'
import type { ShareRequest } from '@/map/objects/sharing/ShareMapObjectPaneContext'
import { useDialog } from '@/ui/dialogs/useDialog'
import { getPostShareMetadata, type SharedPost } from './getPostShareMetadata'

const MapObjectSharePane = lazyPart(() => import('@/map/objects/sharing/MapObjectSharePane'))

/**
 * The pane for sending a post to a conversation, or its link to another app. The conversation then opens, so `onSent`
 * has to close whatever covers the page.
 */
export function usePostSharePane(post: SharedPost, mapObjectId: string, onSent: () => void) {
  return useDialog((request: Pick<ShareRequest, 'sources' | 'analyticsPayload'>, controls) => {
    const { title, url } = getPostShareMetadata(post, mapObjectId)
    return (
      <MapObjectSharePane
        {...request}
        {...controls}
        mapObjectId={mapObjectId}
        externalLinkTitle={title}
        externalLinkUrl={url}
        onSent={onSent}
      />
    )
  })
}
