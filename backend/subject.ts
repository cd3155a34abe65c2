import type { Person } from './accounts/people'
import type { Fields } from './graphql/resolveFields'
import type { BackendData } from './subjects'

/** What every resolver knows about its request. */
export interface Context {
  /** All that this backend holds, by subject. */
  data: BackendData
  /** The signed-in person, or null. `signedIn(context)` refuses those who are not. */
  caller: Person | null
  /** The origin of the page, with which every address that the backend returns starts. */
  origin: string
}

export type Route = (request: Request, data: BackendData) => Response | Promise<Response>

/**
 * One folder of the backend, listed in `subjects.ts`. Its `schema.graphql` adds types and fields to the schema; this
 * gives the made-up data of a fresh backend and what needs more than a plain read. All that changes lives in the data.
 */
export interface Subject<Data> {
  createData(): Data
  /** Resolvers by type and field. A field without one is read from its object. */
  fields?: Fields
  /** Other addresses that it answers. One that ends with a slash stands for all below it. */
  routes?: Record<string, Route>
}
