import { mergeQuery } from '../../url/query'
import { QueryKeys } from '../routes/QueryKeys'

/** A query without "?" and without its URL action, which must not run again after a step back. */
export const sanitizeSearchString = (search: string): string =>
  mergeQuery({ [QueryKeys.root.action]: undefined, [QueryKeys.root.actionData]: undefined }, search)
