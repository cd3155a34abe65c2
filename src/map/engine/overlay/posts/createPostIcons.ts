import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { getMapObjectPosition, type OverlayMapObject } from '../getMapObjectPosition'
import { getDepth, type StackedIcon } from '../MapIcon'

export interface PostIcon extends StackedIcon {
  imageUrl: string
}

const PHOTO_SIZE = 36

/** How far the middle of the photo is above the place that the pin points to, in pixels. */
const RISE = 13

/** A post is shown by its first photo. Posts without a photo are not on the map. */
export const createPostIcons = (mapObjects: readonly OverlayMapObject[]): PostIcon[] =>
  mapObjects.flatMap((mapObject, index) => {
    const position = getMapObjectPosition(mapObject)
    const imageUrl = getSizedImageUrl(mapObject.post?.photoUrls[0], PHOTO_SIZE)
    return position && imageUrl
      ? {
          mapObjectId: mapObject.id,
          position,
          rise: RISE,
          depth: getDepth(index, mapObjects.length),
          imageUrl,
        }
      : []
  })
