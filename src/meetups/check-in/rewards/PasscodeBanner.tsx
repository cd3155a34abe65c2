import { useEventRenderer } from '../../actions/EventRendererContext'

/** The promo code that the person has earned by coming. */
export function PasscodeBanner() {
  const { event } = useEventRenderer()
  return event.passcode ?? null
}
