import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'

/** The lists of the person's groups leave out those in which they are not. Cached answers could bring it back. */
export function markClubLost(environment: Environment, clubId: string): void {
  commitLocalUpdate(environment, (store) => void store.get(clubId)?.setValue(false, 'amIMember'))
  clearResponseCache(environment)
}
