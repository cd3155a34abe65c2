import { lazyPart } from '@/core/loading/lazyPart'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import { ClubPreviewCard, PostPreviewCard } from '../sections/lazyCards'

const CARDS = [EventDetailsProvider, PostPreviewCard, ClubPreviewCard]

/** Waits for the code of all cards, because a section that appeared later would push the others down. */
export const DefaultActivityCenterMainContent = lazyPart(async () => {
  const [content] = await Promise.all([
    import('./DefaultActivityCenterMainContent'),
    // If a card's code fails to load here, the card itself tries again.
    ...CARDS.map((card) => card.preload().catch(() => {})),
  ])
  return content
}, ActivityCenterLoadingSkeleton)
