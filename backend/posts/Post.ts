import type { PostVisibility } from '../../src/posts/audience/PostVisibility'
import type { MapObject } from '../map/objects/MapObject'

/** Something that a person has photographed at a place. Its id is that of its object on the map, with "-post" added. */
export interface Post {
  id: string
  createdAt: string | (() => string)
  photoIds: string[]
  body: string
  authorId: string
  /** Who may see it; by default everyone. */
  visibility?: PostVisibility
  /** Who likes it: nobody at first. */
  likerIds?: string[]
  /** The people whose like its author was told of, even if they have taken it back. */
  toldLikerIds?: Set<string>
  /** The code of the game on whose map it was created. */
  game?: string
  location?: object
}

export type PostOnMap = MapObject & { post: Post }
