import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UserEditPageIDPortal_refresh_fields_Query } from '@/__generated__/UserEditPageIDPortal_refresh_fields_Query.graphql'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'

/** Reloads what people can change on the account portal, which updates every page that shows it. */
export async function refreshIDPortalFields(environment: Environment): Promise<void> {
  // The cache still has the old profile, which the next query would bring back.
  clearResponseCache(environment)
  try {
    await fetchData<UserEditPageIDPortal_refresh_fields_Query>(
      environment,
      graphql`
        query UserEditPageIDPortal_refresh_fields_Query {
          me {
            id
            displayName
            avatarUrl
            ...useGameProfiles_user
          }
        }
      `,
      {},
    )
  } catch (error) {
    logError('refreshIDPortalFields', 'refreshIDPortalFields', 'UserEditPageIDPortal', error)
  }
}
