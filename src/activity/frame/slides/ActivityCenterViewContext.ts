import { createContext, useContext } from 'react'
import type { ActivityCenterSlideId } from './ActivityCenterSlideId'

/** The live event whose meetups a slide shows. */
export interface CurrentLiveEvent {
  id: string
  modalTitle: string
}

/** Opens and closes slides over the list of activities. The functions never change, so effects can depend on them. */
export interface ActivityCenterView {
  showView(id: ActivityCenterSlideId): void
  /** Also closes a slide that others cover. Does nothing if it is not open. */
  hideView(id: ActivityCenterSlideId): void
  /** The slide with the community's meetups shows those for this live event, until another one is set. */
  setCurrentQuillmarLiveEvent(liveEvent: CurrentLiveEvent): void
}

export const ActivityCenterViewContext = createContext<ActivityCenterView>({
  showView: () => {},
  hideView: () => {},
  setCurrentQuillmarLiveEvent: () => {},
})

export const useActivityCenterView = (): ActivityCenterView => useContext(ActivityCenterViewContext)
