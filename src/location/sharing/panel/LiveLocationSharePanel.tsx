import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isIOS, isStandalone } from '@/core/platform/platform'
import { useOnReturn } from '@/core/state/useOnReturn'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIText } from '@/ui/text/UIText'
import { useBackgroundLocation } from '../../background/BackgroundLocationContext'
import { isApproximate } from '../../position/approximatePosition'
import { useCurrentLocation, useCurrentPosition } from '../../position/CurrentLocationContext'
import sheet from '../MapWithSheet.module.css'
import { addOwnShare } from '../own-shares/ownShares'
import { stopShare } from '../own-shares/stopShare'
import { TimeRemaining } from '../TimeRemaining'
import { BackgroundLocationDialogs, type BackgroundLocationStep } from './BackgroundLocationDialogs'
import { getPanelTitle } from './getPanelTitle'
import { ShareMap, type SharingPerson } from './ShareMap'

/** Stands in when the backend does not know the person's position. */
const NOWHERE: LatLng = { lat: 0, lng: 0 }

const MAX_AGE_MS = 5 * TimeMs.MINUTE

interface Props {
  /** This and the next two describe the person's own share. When it ends, the panel offers to start another one. */
  isSharing: boolean
  shareSessionId?: string
  expiresAt?: string
  /** When the meetup that the share is for ends, and the share with it. */
  meetupEndsAt?: string | null
  /** The person's position as the backend knows it. The map of a running share shows it. */
  initialLocationLatLng?: LatLng | null
  currentUser: SharingPerson
  /** Resolves to the share's id if that is known at once. Rejects if there is no share. */
  shareLocation: (latitude: number, longitude: number) => Promise<string | undefined>
  /** Rejects if others may still see the person, who has been told so by then. */
  stopSharingLocation: (shareSessionId: string) => Promise<void>
  onClose: () => void
  /** Scrolls to the message about the new share. */
  scrollDown?: () => void
  /** The title, which says with whom the location is shared. */
  getSharingTitleText?: (isSharing: boolean) => string
}

/** Shares the person's location for an hour, or stops that. */
export default function LiveLocationSharePanel({
  isSharing,
  shareSessionId = '',
  expiresAt,
  meetupEndsAt,
  initialLocationLatLng,
  currentUser,
  shareLocation,
  stopSharingLocation,
  onClose,
  scrollDown,
  getSharingTitleText,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { getCurrentPosition, getKnownPosition } = useCurrentLocation()
  const { permissionState } = useBackgroundLocation()
  const position = useCurrentPosition()
  const findOutdated = () => {
    const known = getKnownPosition()
    return known && Date.now() - known.timestamp > MAX_AGE_MS ? known : undefined
  }
  /** An old position, maybe from home. If the phone finds no new one, others would see the person there. */
  const [outdated, setOutdated] = useState(findOutdated)
  const coords = position === outdated ? undefined : position?.coords
  const [former] = useState(isSharing ? { id: shareSessionId, expiresAt } : undefined)
  const [isStopping, setIsStopping] = useState(false)
  const isFormerRunning = isSharing && shareSessionId === former?.id
  // When the person starts or stops a share here, the panel closes, so it doesn't change for that.
  const share = isFormerRunning || isStopping ? former : undefined
  const isRunning = share !== undefined
  // A share that could not be stopped ends later, maybe just when the person taps again.
  const isHasty = useHastyTapCheck(isRunning)
  const [isLoadingLocation, setIsLoadingLocation] = useState(!former)
  const [error, setError] = useState('')
  const [dialog, setDialog] = useState<BackgroundLocationStep>()
  const hasPosition = !isLoadingLocation && coords !== undefined
  const meetupEnd = meetupEndsAt ? toDeviceTime(meetupEndsAt) : undefined

  const locate = useCallback(
    () => getCurrentPosition(undefined, { mayAsk: true }).finally(() => setIsLoadingLocation(false)),
    [getCurrentPosition],
  )
  useEffect(() => {
    if (!former) void locate()
  }, [former, locate])
  useOnReturn(useIsAppActive(), () => {
    const left = findOutdated()
    if (former || !left) return
    setOutdated(left)
    setIsLoadingLocation(true)
    void locate()
  })

  /** The parent may pass the id of a new share before `shareLocation` resolves. */
  const latestSessionId = useRef(shareSessionId)
  useLayoutEffect(() => {
    latestSessionId.current = shareSessionId
  }, [shareSessionId])

  const start = async () => {
    if (!coords) return setDialog(undefined)
    let sessionId: string | undefined
    try {
      sessionId = await shareLocation(coords.latitude, coords.longitude)
    } catch {
      // `shareLocation` has already reported the error.
      return setError(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    setDialog(undefined)
    const id = sessionId || latestSessionId.current
    addOwnShare({ id, userId: currentUser.id, meetupEndsAt: meetupEnd })
    onClose()
    scrollDown?.()
  }
  const stop = async ({ id }: { id: string }) => {
    setError('')
    setIsStopping(true)
    try {
      await stopShare(environment, id, () => stopSharingLocation(id))
    } catch (error) {
      setIsStopping(false)
      throw error
    }
    onClose()
  }

  const latestEnd = share?.expiresAt ? toDeviceTime(share.expiresAt) : Date.now() + TimeMs.HOUR
  const endsAt = meetupEnd !== undefined && meetupEnd < latestEnd ? meetupEndsAt : share?.expiresAt
  const title = getPanelTitle({ isRunning, isLoadingLocation, hasPosition })
  return (
    <div className={sheet.panel}>
      <div className={sheet.map}>
        <ShareMap
          person={currentUser}
          place={isRunning ? (initialLocationLatLng ?? NOWHERE) : toLatLng(coords)}
          isRunning={isRunning}
        />
      </div>
      <div className={sheet.sheet}>
        <DialogTitle>
          {title.isAboutSharing && getSharingTitleText ? getSharingTitleText(isRunning) : t(title.key)}
        </DialogTitle>
        {endsAt && (share || hasPosition) ? (
          <TimeRemaining expiresAt={endsAt} />
        ) : (
          hasPosition && <UIText color="medium">{t('WILL_AUTOMATICALLY_STOP_AFTER_1_HOUR')}</UIText>
        )}
        {!isRunning && hasPosition && (isApproximate(position) || !isStandalone) && (
          <UIText color="medium">
            {t(isApproximate(position) ? 'OTHERS_SEE_YOU_ROUGHLY' : 'OTHERS_SEE_YOU_MOVE_WHILE_APP_IS_OPEN')}
          </UIText>
        )}
        {!isRunning && !isLoadingLocation && !hasPosition && (
          <UIText color="medium">{t('PLEASE_MAKE_SURE_YOU_HAVE_ENABLED_LOCATION')}</UIText>
        )}
        {error && (
          <div role="alert">
            <UIText color="danger">{error}</UIText>
          </div>
        )}
        {share ? (
          <UIAsyncButton expand="block" color="danger" className={sheet.button} onClick={() => stop(share)}>
            {t('STOP_SHARING_LOCATION')}
          </UIAsyncButton>
        ) : (
          <UIAsyncButton
            expand="block"
            color="success"
            className={sheet.button}
            disabled={!hasPosition}
            isBusy={isLoadingLocation}
            onClick={() =>
              isHasty() || (isIOS && permissionState !== 'granted' ? setDialog('warning') : start())
            }
          >
            {t('START_SHARING_LIVE_LOCATION')}
          </UIAsyncButton>
        )}
      </div>
      <BackgroundLocationDialogs step={dialog} goTo={setDialog} onContinue={start} />
    </div>
  )
}
