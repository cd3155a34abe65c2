import { useEventRenderer } from '../../actions/EventRendererContext'

/** Sends somebody who has checked in to their reward in the game. */
export function MrlRewardsBanner() {
  const { event } = useEventRenderer()
  return event.passcode ?? null
}
