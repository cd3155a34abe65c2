import { lazyPart } from '@/core/loading/lazyPart'
import type { MessageItemProps } from '../../core/row/MessageListItemFrame'
import { LocationShareItem } from './LocationShareItem'
import { LocationSharePlaceholder } from './LocationSharePlaceholder'

const Card = lazyPart(() => import('./LocationDMShareCard'), LocationSharePlaceholder)

/** Somebody lets the others in a conversation see where they are. */
export const MessageListItemDMLocationShare = (item: MessageItemProps) => (
  <LocationShareItem {...item} deed="SHARED_THEIR_LOCATION" Card={Card} />
)
