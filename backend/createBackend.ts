import { graphql } from 'graphql'
import { Control } from './control'
import { schema } from './schema'
import { type BackendData, createData } from './subjects'

export interface Backend {
  data: BackendData
  control: Control
  /**
   * Answers one HTTP request; null when the path is none of the backend's. The same function serves
   * component tests and the real server.
   */
  fetch(request: Request): Promise<Response | null>
}

/** A backend of its own: all its data, sessions and arranged faults live in what is returned. */
export function createBackend(): Backend {
  const data = createData()
  const control = new Control()

  return {
    data,
    control,
    async fetch(request) {
      if (!/^\/(public\/)?graphql$/.test(new URL(request.url).pathname)) return null
      const { query, variables } = await request.json()
      const token = request.headers.get('Authorization')?.replace('Bearer ', '')
      const caller = data.accounts.sessions.find(({ sessionToken }) => sessionToken === token)?.person ?? null
      const answer = () =>
        graphql({ schema, source: query, variableValues: variables, contextValue: { data, caller } })
      return Response.json(await control.handle(query, request, answer))
    },
  }
}
