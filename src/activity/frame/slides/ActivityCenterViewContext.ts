import { createContext, useContext } from 'react'
import type { ActivityCenterSlideId } from './ActivityCenterSlideId'

/** What a game holds, as far as the slide with its meetups names it. */
export interface CurrentLiveEvent {
  id: string
  modalTitle: string
}

/** How anything in the list of activities opens and closes a slide over it. The operations stay the same functions. */
export interface ActivityCenterView {
  showView(id: ActivityCenterSlideId): void
  /** Also where others have come over it. Nothing happens to one that is not open. */
  hideView(id: ActivityCenterSlideId): void
  /** Whose meetups the slide with those of the community shows, until another one is set. */
  setCurrentQuillmarLiveEvent(liveEvent: CurrentLiveEvent): void
}

export const ActivityCenterViewContext = createContext<ActivityCenterView>({
  showView: () => {},
  hideView: () => {},
  setCurrentQuillmarLiveEvent: () => {},
})

export const useActivityCenterView = (): ActivityCenterView => useContext(ActivityCenterViewContext)
