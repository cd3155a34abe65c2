import { throttle } from 'es-toolkit'
import { useEffect, useMemo } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MapAndActivitiesPageMainContent_refetch_Query } from '@/__generated__/MapAndActivitiesPageMainContent_refetch_Query.graphql'
import { debugLog } from '@/core/config/build'
import { fetchData } from '@/core/graphql/fetchData'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useOnReturn } from '@/core/state/useOnReturn'
import { TimeMs } from '@/core/time/TimeMs'

const REFETCH_THROTTLE_MS = 20 * TimeMs.SECOND

/** When people come back to the page, asks again which games they play. After a failure, the old data stays. */
export function useRefetchOnReturn(): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const refetchDataThrottled = useMemo(
    () =>
      throttle(() => {
        fetchData<MapAndActivitiesPageMainContent_refetch_Query>(
          environment,
          graphql`
            query MapAndActivitiesPageMainContent_refetch_Query {
              me {
                ...MapAndActivitiesPageMainContent_me
              }
            }
          `,
          {},
          { force: false },
        )
          .catch(() => {})
          .then(() => debugLog('MapAndActivitiesPageMainContent refetched data!'))
      }, REFETCH_THROTTLE_MS),
    [environment],
  )
  useEffect(() => () => refetchDataThrottled.cancel(), [refetchDataThrottled])
  useOnReturn(isInteractive, refetchDataThrottled)
}
