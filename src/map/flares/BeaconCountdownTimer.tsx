import { useEffect, useEffectEvent, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { BeaconCountdownTimer_me$key } from '@/__generated__/BeaconCountdownTimer_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { padTwoDigits } from '@/core/text/padTwoDigits'
import { Countdown } from '@/core/time/Countdown'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useFlares } from '@/raids/flares/FlareContext'
import { removeBeaconFromGym } from '@/raids/flares/removeBeaconFromGym'
import { useFlareMinutes } from '@/raids/flares/useFlareMinutes'
import { classNames } from '@/ui/classNames'
import { FlameIcon } from '@/ui/icons/FlameIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapPage } from '../MapPageContext'
import styles from './BeaconCountdownTimer.module.css'

/** A flare counts as new for this long after it was lit. */
const NEW_FLARE_MS = 15 * TimeMs.SECOND

interface Flare {
  readonly id: string
  readonly dropId: string
  readonly expiresAt: string
}

/** A countdown to the end of the person's own flare. */
export function BeaconCountdownTimer(props: { me: BeaconCountdownTimer_me$key }) {
  const { mrlBeacon } = useFragmentData(
    graphql`
      fragment BeaconCountdownTimer_me on User {
        mrlBeacon {
          id
          dropId
          expiresAt
        }
      }
    `,
    props.me,
  )
  return mrlBeacon && <Flame key={mrlBeacon.id} flare={mrlBeacon} />
}

/** While the person lights another flare, and after that has failed, the countdown of this one is hidden. */
function useIsShown(): boolean {
  const { previewCardEvents } = useFlares()
  const [isShown, setIsShown] = useState(true)
  useEffect(() => {
    const show = () => setIsShown(true)
    const hide = () => setIsShown(false)
    previewCardEvents.on('flareUpdate:showTimer', show)
    previewCardEvents.on('flareUpdate:hideTimer', hide)
    return () => {
      previewCardEvents.off('flareUpdate:showTimer', show)
      previewCardEvents.off('flareUpdate:hideTimer', hide)
    }
  }, [previewCardEvents])
  return isShown
}

function Flame({ flare: { id, dropId, expiresAt } }: { flare: Flare }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showFeedbackToast } = useToast()
  const { selectMapObject } = useMapPage()
  const isShown = useIsShown()
  const end = toDeviceTime(expiresAt)
  const duration = useFlareMinutes()
  const [isNew, setIsNew] = useState(() => end > Date.now() + duration * TimeMs.MINUTE - NEW_FLARE_MS)
  const [isOver, setIsOver] = useState(() => end <= Date.now())

  const putOut = useEffectEvent(() => removeBeaconFromGym(environment, dropId, id))
  useEffect(() => {
    if (isOver) putOut()
  }, [isOver])
  const tellEnd = () => showFeedbackToast(t('FLARE_EXPIRED_AFTER_MINUTES', { count: duration }), 'noFire')
  const finish = () => {
    tellEnd()
    setIsOver(true)
  }
  // A push that the flare is out may come between its end and the next tick of the countdown.
  const leave = useEffectEvent(() => {
    if (!isOver && end <= Date.now()) tellEnd()
  })
  useEffect(() => () => leave(), [])

  if (isOver) return null
  return (
    <Countdown countdownTime={end} format="mm-ss" onFinish={finish}>
      {({ remaining: { minutes, seconds } }) => {
        if (!isShown) return null
        const time = `${minutes}:${padTwoDigits(seconds)}`
        return (
          <button
            type="button"
            aria-label={t('FLARE_TIME_LEFT', { time })}
            className={classNames(styles.pill, isNew && styles.isNew)}
            // Otherwise, it would fade in again each time the map comes to the front.
            onAnimationEnd={() => setIsNew(false)}
            onClick={() => selectMapObject(dropId)}
          >
            <FlameIcon />
            <UIText variant="subtitle2" weight="bold">
              {time}
            </UIText>
          </button>
        )
      }}
    </Countdown>
  )
}
