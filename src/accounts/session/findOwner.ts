import { type SessionTokens, sendInSession } from '@/core/graphql/sendInSession'

interface Owner {
  id: string
  username: string | null
}

/** Not the display name: anybody can use that of the person who is asked whether the account is theirs. */
export const getOwnerName = ({ username, id }: Owner): string => (username ? `@${username}` : id)

/** Whose session it is; null when the backend refuses it. */
export async function findOwner(session: SessionTokens): Promise<Owner | null> {
  const query = 'query findOwner_Query { me { id username } }'
  return (await sendInSession<{ me: Owner | null }>(session, query))?.me ?? null
}
