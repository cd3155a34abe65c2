import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useClock } from '@/core/time/useClock'
import { isMeetupOver } from '../model/meetupTimes'
import { type EventRenderer, useEventRenderer } from './EventRendererContext'
import { getRsvpButtonType, RSVP_BUTTON_LOOKS, type RsvpButtonType } from './rsvpButton'

const ACTIONS: Record<RsvpButtonType, ((renderer: EventRenderer) => unknown) | null> = {
  NOT_MEMBER: (renderer) => renderer.joinClubAndEvent(),
  PENDING: (renderer) => renderer.joinEvent(),
  ACCEPTED: (renderer) => renderer.open('attending'),
  DECLINED: (renderer) => renderer.open('attending'),
  CHECK_IN: (renderer) => renderer.checkIn(),
  CHECKED_IN: null,
}

/** The text, look and action of a meetup's answer button, which change as time passes. */
export function useRsvpButton() {
  const renderer = useEventRenderer()
  const { event, isMrlGameMap, isProcessing } = renderer
  const { hasFeatureFlag } = useFeatureFlags()
  const isGroupFree = isMrlGameMap && hasFeatureFlag(FeatureFlag.GAME_MAP_ENABLE_GROUP_FREE_CHECK_IN)
  const type = useClock((now) => getRsvpButtonType(event, isGroupFree, now))
  const isOver = useClock((now) => isMeetupOver(event, now))
  const act = ACTIONS[type]
  return {
    /** Whether there is something left to do. */
    isButton: act !== null,
    look: RSVP_BUTTON_LOOKS[type],
    buttonProps: {
      // Without an end, a meetup counts as over when it starts, but people still arrive.
      disabled: isOver && type !== 'CHECK_IN',
      isBusy: isProcessing,
      onClick: () => act?.(renderer),
    },
  }
}
