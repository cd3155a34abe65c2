import type { PostVisibility } from '../../src/posts/audience/PostVisibility'
import type { MapObject } from '../map/objects/MapObject'

/** Something that a person has photographed at a place. Its id is that of its object on the map, with "-post" added. */
export interface Post {
  id: string
  createdAt: string | (() => string)
  photoIds: string[]
  body: string
  authorId: string
  /** Who may see it: everyone unless it says something else. */
  visibility?: PostVisibility
  /** Who likes it: nobody at first. */
  likerIds?: string[]
  /** Whose like its author was told of, also if they have taken it back. */
  toldLikerIds?: Set<string>
  /** The code of the game on whose map it was made. */
  game?: string
  location?: object
}

export type PostOnMap = MapObject & { post: Post }
