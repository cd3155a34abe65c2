import type { Layer } from '@deck.gl/core'
import { POST_BACKGROUND_ICON_MAPPING } from '../atlases/MapIconAtlasMappings'
import background from '../atlases/post-background.png?url&no-inline'
import { getIconLayerProps, isSelected } from '../iconLook'
import { CustomIconLayer } from '../layers/CustomIconLayer'
import type { PostIcon } from './createPostIcons'

/** A pin for each post, with its photo inside. */
export const createPostLayers = (posts: readonly PostIcon[], selectedId?: string): Layer[] => [
  new CustomIconLayer<PostIcon>({
    ...getIconLayerProps(selectedId),
    id: 'map-post-bg-layer',
    data: posts,
    iconAtlas: background,
    iconMapping: POST_BACKGROUND_ICON_MAPPING,
    getIcon: (post: PostIcon) => (isSelected(post, selectedId) ? 'selected' : 'neutral'),
    getSize: 40,
    updateTriggers: { getDepth: selectedId, getIcon: selectedId },
  }),
  new CustomIconLayer<PostIcon>({
    ...getIconLayerProps(selectedId),
    id: 'map-post-image-layer',
    data: posts,
    getIcon: ({ imageUrl }: PostIcon) => ({ url: imageUrl, width: 36, height: 36, anchorY: 80 }),
    getSize: 22,
  }),
]
