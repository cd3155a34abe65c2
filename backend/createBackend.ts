import { findCaller, type Session } from './accounts/sessions'
import { findPlayer } from './accounts/sign-in/findPlayer'
import { Control } from './control/Control'
import { HttpRefusal } from './graphql/HttpRefusal'
import { publicSchema } from './graphql/publicSchema'
import { readOperation } from './graphql/readOperation'
import { runOperation } from './graphql/runOperation'
import { schema } from './graphql/schema'
import { type BackendData, createData, findRoute } from './subjects'
import { addPlayerOfHost } from './users/game-profiles/addPlayerOfHost'

export interface Backend {
  data: BackendData
  control: Control
  /**
   * Answers one HTTP request, or gives null if the path isn't the backend's. Component tests and the real server both
   * use this function.
   */
  fetch(request: Request): Promise<Response | null>
}

/**
 * A backend with its own data, sessions and arranged faults. With the sessions of a previous backend, people stay
 * signed in, and accounts that were created there are created again.
 */
export function createBackend(sessions: Session[] = []): Backend {
  const data = createData()
  data.accounts.sessions = sessions
  for (const { personId } of sessions) findPlayer(data.accounts, personId)
  const control = new Control(data)

  const answer = async (request: Request) => {
    const { pathname, origin } = new URL(request.url)
    if (pathname === '/graphql' || pathname === '/public/graphql') {
      const operation = await readOperation(request)
      return control.handle(request, operation, async () => {
        if (pathname === '/public/graphql') {
          return runOperation(publicSchema, operation, { data, caller: null, origin })
        }
        const caller = findCaller(data.accounts, request)
        if (caller) addPlayerOfHost(data.gameProfiles.get(caller.id), caller.id, request)
        return runOperation(schema, operation, { data, caller, origin })
      })
    }
    const route = findRoute(pathname)
    return (
      route && control.handle(request, { name: pathname, variables: {} }, async () => route(request, data))
    )
  }

  return {
    data,
    control,
    fetch: (request) =>
      answer(request).catch((error) => {
        if (!(error instanceof HttpRefusal)) throw error
        return Response.json(error.body, { status: error.status })
      }),
  }
}
