import { debounce } from 'es-toolkit'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ViewSingleLiveLocationMap_locationSharingSession$key } from '@/__generated__/ViewSingleLiveLocationMap_locationSharingSession.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { useToast } from '@/ui/toasts/ToastContext'
import { LiveLocationsMap } from './LiveLocationsMap'
import sheet from './MapWithSheet.module.css'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { TimeRemaining } from './TimeRemaining'
import { LOCATE_INTERVAL_MS, useLocateDevice } from './useLocateDevice'

const DEFAULT_REFRESH_MS = 20 * TimeMs.SECOND

interface Props {
  /** The person who looks at the map. */
  userId: string | undefined
  locationSharingSession: ViewSingleLiveLocationMap_locationSharingSession$key
  closeMap: () => void
}

/** Follows one person on a map, by sending the query around it again and again. */
export default function ViewSingleLiveLocationMap({ userId, closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { getSetting } = useClientSettings()
  const refresh = useRefresh()
  const locateDevice = useLocateDevice()
  const session = useFragmentData(
    graphql`
      fragment ViewSingleLiveLocationMap_locationSharingSession on LocationSharingSession {
        id
        expiresAt
        isStopped
        user {
          id
          ...LiveLocationsMap_userById
        }
        ...LiveLocationsMap_locationSharingSessions
      }
    `,
    props.locationSharingSession,
  )
  const [isOwn, setIsOwn] = useState(session.user.id === userId)

  const refetch = useCallback(() => {
    locateDevice()
    refresh()
  }, [locateDevice, refresh])
  const refetchSoon = useMemo(() => debounce(refetch, TimeMs.SECOND), [refetch])
  useEffect(() => () => refetchSoon.cancel(), [refetchSoon])
  const interval = Number.parseInt(getSetting('fastMapPollingIntervalMs') ?? '', 10)

  const stop = async () => {
    try {
      await StopDmLocationSharingSessionMutation.commit(environment, session.id)
    } catch (error) {
      logError(
        'StopDmLocationSharingSessionMutation',
        'stopSharingLocation',
        'ViewSingleLiveLocationMap',
        error,
      )
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG'))
    }
    closeMap()
  }

  return (
    <div className={sheet.panel}>
      <Poller intervalTimeMs={Number.isNaN(interval) ? DEFAULT_REFRESH_MS : interval} pollingFn={refetch} />
      <Poller intervalTimeMs={LOCATE_INTERVAL_MS} pollingFn={locateDevice} />
      <div className={sheet.map}>
        <LiveLocationsMap
          userId={userId}
          userById={session.user}
          locationSharingSessions={session.isStopped ? [] : [session]}
          onMapIdle={refetchSoon}
        />
      </div>
      {isOwn ? (
        <div className={sheet.sheet}>
          <DialogTitle variant="h3" weight="bold">
            {t('YOURE_SHARING_YOUR_LIVE_LOCATION')}
          </DialogTitle>
          <TimeRemaining expiresAt={session.expiresAt} onFinish={() => setIsOwn(false)} />
          <UIAsyncButton expand="block" color="danger" className={sheet.button} onClick={stop}>
            {t('STOP_SHARING_LOCATION')}
          </UIAsyncButton>
        </div>
      ) : (
        <div className={session.isStopped ? sheet.sheet : sheet.hidden}>
          <DialogTitle variant="h3" weight="bold">
            {t(session.isStopped ? 'SHARING_ENDED' : 'VIEW_LIVE_LOCATION')}
          </DialogTitle>
        </div>
      )}
    </div>
  )
}
