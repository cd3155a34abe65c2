import { ApiEndpoints } from '@/core/http/ApiEndpoints'
import { setSessionHeaders } from '@/core/http/setSessionHeaders'

interface Owner {
  id: string
  displayName: string | null
  username: string | null
}

/**
 * Whose session it is; null when the backend refuses it. Uses `fetch` directly, since the app's HTTP client and Relay send
 * the stored session.
 */
export async function findOwner(session: Parameters<typeof setSessionHeaders>[1]): Promise<Owner | null> {
  const headers = new Headers({ 'Content-Type': 'application/json' })
  setSessionHeaders(headers, session)
  const query = 'query findOwner_Query { me { id displayName username } }'
  const body = JSON.stringify({ query, variables: {} })
  const response = await fetch(ApiEndpoints.get('graphql'), { method: 'POST', headers, body })
  if (response.status === 401 || response.status === 403) return null
  return (await response.json()).data.me
}
