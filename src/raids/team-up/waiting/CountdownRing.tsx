import { Countdown } from '@/core/time/Countdown'
import { TimeMs } from '@/core/time/TimeMs'

interface Props {
  /** In epoch milliseconds, at most a minute away. */
  deadline: number
  onFinish: () => void
}

/** The seconds that are left to answer. */
export const CountdownRing = ({ deadline, onFinish }: Props) => (
  <Countdown key={deadline} countdownTime={deadline} onFinish={onFinish}>
    {() => <span>{Math.max(0, Math.min(60, Math.floor((deadline - Date.now()) / TimeMs.SECOND)))}</span>}
  </Countdown>
)
