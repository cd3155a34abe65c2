import type { Person } from './accounts/people'
import type { Fields } from './graphql/resolveFields'
import type { BackendData } from './subjects'

/** What every resolver knows about its request. */
export interface Context {
  /** All that this backend holds, by subject. */
  data: BackendData
  /** The signed-in person, or null. `requireUser(context)` refuses those who are not. */
  caller: Person | null
  /** The page's origin, which every address from the backend starts with. */
  origin: string
}

export type Route = (request: Request, data: BackendData) => Response | Promise<Response>

/**
 * One folder of the backend, listed in `subjects.ts`. Its `schema.graphql` adds types and fields to the schema. This
 * provides the made-up data of a fresh backend, and everything that needs more than a plain read. Whatever can change
 * is kept in the data.
 */
export interface Subject<Data> {
  createData(): Data
  /** Resolvers by type and field. A field without one is read from its object. */
  fields?: Fields
  /** Other paths that it answers. One that ends with a slash stands for everything below it. */
  routes?: Record<string, Route>
}
