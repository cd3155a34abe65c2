import type { Person } from '../accounts/people'
import type { Backend } from '../createBackend'
import { findPersonByToken } from './realtime'

/**
 * The person who requests a connection to the push gateway; null if it is refused. The control API sees each request,
 * by its path "/mf/ws", and can refuse it, delay it or let it hang.
 */
export async function authenticate({ control, data }: Backend, request: Request): Promise<Person | null> {
  const { pathname, searchParams } = new URL(request.url)
  const person = findPersonByToken(data.accounts, searchParams.get('pg-token')) ?? null
  const usual = async () => new Response(null, { status: person ? 200 : 401 })
  const { ok } = await control.handle(request, { name: pathname, variables: {} }, usual)
  return ok ? person : null
}
