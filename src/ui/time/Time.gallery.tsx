import { useState } from 'react'
import { Countdown } from '@/core/time/Countdown'
import { formatRelativeTimestamp } from '@/core/time/formatRelativeTimestamp'
import { TimeMs } from '@/core/time/TimeMs'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'

const { SECOND, MINUTE, HOUR, DAY } = TimeMs

export default function TimeGallery() {
  const [openedAt] = useState(() => Date.now())
  const [end, setEnd] = useState<number>()
  return (
    <>
      <Samples name="Countdowns">
        {[12 * DAY, DAY + 5 * SECOND, HOUR + 5 * SECOND, 90 * SECOND].map((distance) => (
          <Countdown key={distance} countdownTime={openedAt + distance} format="auto">
            {({ timeRemainingString }) => <UIText weight="bold">{timeRemainingString}</UIText>}
          </Countdown>
        ))}
      </Samples>
      <Samples name="A countdown of minutes and seconds that somebody waits for">
        <UIButton onClick={() => setEnd(Date.now() + 10 * SECOND)}>Ten seconds</UIButton>
        {end && (
          <Countdown key={end} countdownTime={end} format="mm-ss" onFinish={() => setEnd(undefined)}>
            {({ formatted }) => <UIText weight="bold">{`${formatted.minutes}:${formatted.seconds}`}</UIText>}
          </Countdown>
        )}
      </Samples>
      <Samples name="Times of today, this year and earlier">
        {[MINUTE, 40 * DAY, 400 * DAY].map((distance) => (
          <UIText key={distance}>{formatRelativeTimestamp(openedAt - distance)}</UIText>
        ))}
      </Samples>
    </>
  )
}
