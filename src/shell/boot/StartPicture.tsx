import { Welcome } from '@/accounts/landing/Welcome'
import { APP_TIMINGS } from './APP_TIMINGS'

const { appFadeInDelayMS, appFadeInDurationMS } = APP_TIMINGS

/** Fades the picture out while the app fades in over it. */
const LEAVING = {
  opacity: 0,
  visibility: 'hidden',
  transition: `all ${appFadeInDurationMS}ms ${appFadeInDelayMS}ms`,
} as const

interface Props {
  /** True until the landing page appears with the same words. */
  hasWords: boolean
  isLeaving: boolean
}

/** Shows the picture that the page starts with. Its styles are in `index.html`, which also decides who gets words. */
export const StartPicture = ({ hasWords, isLeaving }: Props) => (
  <div className="start start-page" style={isLeaving ? LEAVING : undefined}>
    {hasWords ? <Welcome /> : <div className="start-logo" />}
  </div>
)
