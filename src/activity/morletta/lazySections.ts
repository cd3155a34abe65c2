import { lazyPart } from '@/core/loading/lazyPart'
import {
  MrlPowerspotCard,
  MrlRouteInfoCard,
  RaidOption,
  ShareMapObjectPaneProvider,
  TeamUpIcon,
} from './lazyCards'

const CARDS = [MrlPowerspotCard, MrlRouteInfoCard, RaidOption, ShareMapObjectPaneProvider, TeamUpIcon]

/** Waits for the code of all cards, because a card that appeared later would push the others down. */
export const MorlettaSections = lazyPart(async () => {
  const [sections] = await Promise.all([
    import('./MorlettaSections'),
    // If a card's code fails to load here, the card itself tries again.
    ...CARDS.map((card) => card.loadAhead().catch(() => {})),
  ])
  return sections
})
