import type { LatLng } from '@/core/geo/LatLng'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { GameCode } from '@/core/tables/GameCode'
import { readMapPosition } from '@/map/page/root/readMapPosition'

/** The post that a link asks for. */
export interface PostCreationRequest {
  photoId: string
  /** A picture that a game has drawn over the photo, for a catch card. Empty for a plain photo. */
  unModeratedPhotoId: string
  /** The game that the photo comes from, or this app. */
  source: GameCode
  place: LatLng
  /** Whether to offer to share the post once it is on the map. */
  showSharePrompt: boolean
}

const asText = (value: unknown): string => (typeof value === 'string' ? value : '')

const isGameCode = (text: string): text is GameCode => Object.hasOwn(GameCode, text)

/** Null if the link names no valid place. */
export function readPostRequest(search: string, data: ActionData): PostCreationRequest | null {
  const place = readMapPosition(search).center
  if (!place) return null
  const game = asText(data.game)
  return {
    photoId: asText(data.photoId),
    unModeratedPhotoId: asText(data.unModeratedPhotoId),
    source: isGameCode(game) ? game : GameCode.QUILLMAR,
    place,
    showSharePrompt: Boolean(data.showSharePrompt),
  }
}
