import { Capacitor } from '@capacitor/core'
import { graphql } from 'react-relay'
import {
  createOperationDescriptor,
  type Environment,
  type GraphQLSingularResponse,
  getRequest,
} from 'relay-runtime'
import type { checkForUpdates_Query } from '@/__generated__/checkForUpdates_Query.graphql'
import { debugLog, JS_VERSION } from '@/core/config/build'

const QUERY = graphql`
  query checkForUpdates_Query($input: AppUpdateInput!) {
    appUpdate(input: $input) {
      isUpToDate
      bundle {
        version
        url
      }
    }
  }
`

/** Asks the backend which bundle this phone app should run, with a new request each time: an earlier one may hang. */
export async function requestAppUpdate(environment: Environment, appVersion: string) {
  debugLog(
    `Current Installed App Version: ${appVersion}, and JS Version: ${JS_VERSION}. Checking for js updates...`,
  )
  const variables = { input: { appVersion, jsVersion: JS_VERSION, platform: Capacitor.getPlatform() } }
  const operation = createOperationDescriptor(getRequest(QUERY), variables, { force: true })
  const response = await environment.execute({ operation }).toPromise()
  const data = (response as GraphQLSingularResponse | undefined)?.data as checkForUpdates_Query['response']
  debugLog('App update data received: ', data)
  if (!data?.appUpdate) throw new Error('The backend does not say whether there is an update')
  return data.appUpdate
}
