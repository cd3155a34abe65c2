import type { GraphQLFieldResolver } from 'graphql'
import type { Person } from './accounts/people'
import type { BackendData } from './subjects'

/** What every resolver knows of its request. */
export interface Context {
  /** All that this backend holds, by subject. */
  data: BackendData
  /** The signed-in person, or null. */
  caller: Person | null
}

// biome-ignore lint/suspicious/noExplicitAny: the schema has checked what arrives here
type Resolver = GraphQLFieldResolver<any, Context, any>

/** One folder of the backend: made-up data for a fresh backend, and the fields that need more than a plain read. */
export interface Subject<Data> {
  createData(): Data
  fields: Record<string, Record<string, Resolver>>
}
