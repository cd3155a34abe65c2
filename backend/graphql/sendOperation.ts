import type { Backend } from '../createBackend'

interface Options {
  /** Who sends it; nobody when left out. */
  as?: string
  headers?: Record<string, string>
  path?: string
}

/** Sends an operation as a client does, for the backend's own tests. */
export async function sendOperation(
  backend: Backend,
  query: string,
  variables: object = {},
  { as, headers, path = '/graphql' }: Options = {},
) {
  const session = as && backend.control.openSession(as)
  const tokens = session && {
    Authorization: `Bearer ${session.sessionToken}`,
    'X-Csrf-Token': session.csrfToken,
  }
  const response = await backend.fetch(
    new Request(`http://localhost${path}`, {
      method: 'POST',
      body: JSON.stringify({ query, variables }),
      headers: { 'Content-Type': 'application/json', ...tokens, ...headers },
    }),
  )
  return { status: response!.status, ...(await response!.json()) }
}
