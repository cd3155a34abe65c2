import { lazyPart } from '@/core/loading/lazyPart'
import type { MessageItemProps } from '../../core/row/MessageListItemFrame'
import { LocationShareItem } from './LocationShareItem'
import { LocationSharePlaceholder } from './LocationSharePlaceholder'

const Card = lazyPart(() => import('./LocationShareCard'), LocationSharePlaceholder)

/** Somebody lets the members of a group see where they are. */
export const MessageListItemLocationShare = (item: MessageItemProps) => (
  <LocationShareItem {...item} deed="SHARED_THEIR_LOCATION_WITH_THE_GROUP" Card={Card} />
)
