import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UserEditPageIDPortal_refresh_fields_Query } from '@/__generated__/UserEditPageIDPortal_refresh_fields_Query.graphql'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { isCancelled } from '@/core/http/isCancelled'
import { logError } from '@/core/reporting/logError'

/** Reads again what people change on the account portal. Every page that shows it draws it anew. */
export async function refreshIDPortalFields(environment: Environment): Promise<void> {
  // It still has the old profile, and the next page that asks would bring that back.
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
    if (isCancelled(error)) return
    logError('refreshIDPortalFields', 'refreshIDPortalFields', 'UserEditPageIDPortal', error)
  }
}
