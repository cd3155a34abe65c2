import { type SessionTokens, sendInSession } from '@/core/graphql/sendInSession'

export interface Owner {
  id: string
  displayName: string | null
  username: string | null
}

export const getOwnerName = ({ displayName, username, id }: Owner): string => displayName || username || id

/** Whose session it is; null when the backend refuses it. */
export async function findOwner(session: SessionTokens): Promise<Owner | null> {
  const query = 'query findOwner_Query { me { id displayName username } }'
  return (await sendInSession<{ me: Owner | null }>(session, query))?.me ?? null
}
