import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'

/**
 * Removes a group from the lists of the person's own, which leave out groups that they are not in. Cached responses are
 * cleared, as they could bring it back.
 */
export function removeFromMyClubs(environment: Environment, clubId: string): void {
  commitLocalUpdate(environment, (store) => void store.get(clubId)?.setValue(false, 'amIMember'))
  clearResponseCache(environment)
}
