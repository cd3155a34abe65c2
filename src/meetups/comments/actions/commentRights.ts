/** The current user, with what decides their rights on comments. */
export interface CommentViewer {
  id: string
  /** Whether they are going to the meetup, or have checked in. */
  isAttending: boolean
  /** Whether they moderate the meetup's group. */
  canModerate: boolean
  /** Whether they use the app inside Morletta. */
  isInGame: boolean
}

interface CommentRights {
  canEdit: boolean
  canDelete: boolean
  canReport: boolean
}

/** Nothing is allowed for a comment whose author is missing. */
export function getCommentRights(viewer: CommentViewer, authorId: string | undefined): CommentRights {
  const isAuthor = viewer.id === authorId
  const canEdit = !viewer.isInGame && isAuthor && viewer.isAttending
  return {
    canEdit,
    canDelete: canEdit || (!viewer.isInGame && viewer.canModerate && authorId !== undefined),
    canReport: !isAuthor && authorId !== undefined,
  }
}

export const canAct = (viewer: CommentViewer, authorId: string | undefined): boolean =>
  Object.values(getCommentRights(viewer, authorId)).includes(true)
