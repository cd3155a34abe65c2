import { APP_TIMINGS } from './APP_TIMINGS'

const { appFadeInDelayMS, appFadeInDurationMS } = APP_TIMINGS

/** Fades the picture out while the app fades in over it. */
const LEAVING = {
  opacity: 0,
  visibility: 'hidden',
  transition: `all ${appFadeInDurationMS}ms ${appFadeInDelayMS}ms`,
} as const

/** Shows the same picture that the page starts with. Its styles are in `index.html`. */
export const StartPicture = ({ isLeaving }: { isLeaving: boolean }) => (
  <div className="start" style={isLeaving ? LEAVING : undefined}>
    <div className="start-logo" />
  </div>
)
