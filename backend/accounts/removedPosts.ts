/** A post that moderation has taken down, as its author hears of it. */
export const createRemovedPost = (authorId: string, reason: string, body: string) => {
  const id = `${authorId}-${reason.toLowerCase()}`
  return {
    id: `violation-of-${id}`,
    contentViolationObjectType: 'POST',
    reason,
    post: { id, createdAt: new Date().toISOString(), photoIds: [`places/${id}`], body, authorId },
  }
}

export type RemovedPost = ReturnType<typeof createRemovedPost>
