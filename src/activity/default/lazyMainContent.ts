import { lazyPart } from '@/core/loading/lazyPart'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import { ClubPreviewCard, PostPreviewCard } from '../sections/lazyCards'

const CARDS = [EventDetailsProvider, PostPreviewCard, ClubPreviewCard]

/** The code of all cards comes first: a section that came after the others would push them away. */
export const DefaultActivityCenterMainContent = lazyPart(async () => {
  const [content] = await Promise.all([
    import('./DefaultActivityCenterMainContent'),
    // Cards that don't come now are tried again where they stand.
    ...CARDS.map((card) => card.loadAhead().catch(() => {})),
  ])
  return content
}, ActivityCenterLoadingSkeleton)
