import { createContext, useContext } from 'react'
import type { ActionData } from '@/core/navigation/url-actions/actionData'

export interface PostCreation {
  /** Opens the form for a post about a photo that a game has uploaded. `search` says where on the map it belongs. */
  handleShowCreatePostFromUrl(search: string, data: ActionData): void
}

export const PostCreationContext = createContext<PostCreation>({ handleShowCreatePostFromUrl: () => {} })

export const usePostCreation = (): PostCreation => useContext(PostCreationContext)
