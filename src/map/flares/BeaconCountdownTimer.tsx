import { useEffect, useEffectEvent, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { BeaconCountdownTimer_me$key } from '@/__generated__/BeaconCountdownTimer_me.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { padTwoDigits } from '@/core/text/padTwoDigits'
import { Countdown } from '@/core/time/Countdown'
import { TimeMs } from '@/core/time/TimeMs'
import { removeBeaconFromGym } from '@/raids/flares/removeBeaconFromGym'
import { classNames } from '@/ui/classNames'
import { FlameIcon } from '@/ui/icons/FlameIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapPage } from '../MapPageContext'
import styles from './BeaconCountdownTimer.module.css'

const DEFAULT_FLARE_DURATION_MINUTES = 10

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

function Flame({ flare: { id, dropId, expiresAt } }: { flare: Flare }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { getMapPageSetting } = useClientSettings()
  const { showFeedbackToast } = useToast()
  const { selectMapObject } = useMapPage()
  const end = Date.parse(expiresAt)
  const duration = getMapPageSetting('beaconDurationMins') || DEFAULT_FLARE_DURATION_MINUTES
  const [isNew] = useState(() => end > Date.now() + duration * TimeMs.MINUTE - NEW_FLARE_MS)
  const [isOver, setIsOver] = useState(() => end <= Date.now())

  const putOut = useEffectEvent(() => removeBeaconFromGym(environment, dropId, id))
  useEffect(() => {
    if (isOver) putOut()
  }, [isOver])
  const finish = () => {
    showFeedbackToast(t('FLARE_EXPIRED_AFTER_MINUTES', { count: duration }), 'noFire')
    setIsOver(true)
  }

  if (isOver) return null
  return (
    <Countdown countdownTime={end} format="mm-ss" onFinish={finish}>
      {({ remaining: { minutes, seconds } }) => {
        const time = `${minutes}:${padTwoDigits(seconds)}`
        return (
          <button
            type="button"
            aria-label={t('FLARE_TIME_LEFT', { time })}
            className={classNames(styles.pill, isNew && styles.isNew)}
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
