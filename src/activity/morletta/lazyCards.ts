import { lazyPart } from '@/core/loading/lazyPart'
import { CardPlaceholder } from '../sections/lazyCards'

export const MrlPowerspotCard = lazyPart(
  () =>
    import('@/map/objects/cards/power-spots/MrlPowerspotCard').then(({ MrlPowerspotCard }) => ({
      default: MrlPowerspotCard,
    })),
  CardPlaceholder,
)

export const MrlRouteInfoCard = lazyPart(
  () =>
    import('@/map/objects/cards/routes/MrlRouteInfoCard').then(({ MrlRouteInfoCard }) => ({
      default: MrlRouteInfoCard,
    })),
  CardPlaceholder,
)

export const RaidOption = lazyPart(
  () => import('@/raids/cards/RaidOption').then(({ RaidOption }) => ({ default: RaidOption })),
  CardPlaceholder,
)

export const TeamUpIcon = lazyPart(() => import('@/raids/team-up/map-button/TeamUpIcon'))

/** Opens the pane that the cards' share buttons lead to. */
export const ShareMapObjectPaneProvider = lazyPart(() =>
  import('@/map/objects/sharing/ShareMapObjectPaneProvider').then(({ ShareMapObjectPaneProvider }) => ({
    default: ShareMapObjectPaneProvider,
  })),
)

/** If a card's code fails to load here, the card itself tries again. */
export const loadCards = () =>
  Promise.allSettled(
    [MrlPowerspotCard, MrlRouteInfoCard, RaidOption, ShareMapObjectPaneProvider, TeamUpIcon].map((card) =>
      card.preload(),
    ),
  )
