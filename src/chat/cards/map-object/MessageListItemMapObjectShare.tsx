import type { ComponentType } from 'react'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { GameCode } from '@/core/tables/GameCode'
import { MapObjectType } from '@/map/record/MapObjectType'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { SenderName } from '../../core/row/SenderName'
import { UnreadableMessage } from '../../core/row/UnreadableMessage'
import { CardBox } from '../CardBox'
import { type MapObjectCardProps, type MapObjectSnapshot, readMapObjectSnapshot } from './MapObjectSnapshot'
import styles from './MessageListItemMapObjectShare.module.css'
import { SHARE_CARD_HEIGHT } from './ShareCard'

const Loading = () => <CardBox height={SHARE_CARD_HEIGHT} />

const MapObjectShareCard = lazyPart(() => import('./MapObjectShareCard'), Loading)
const GrimhMapObjectShareCard = lazyPart(() => import('./GrimhMapObjectShareCard'), Loading)
const PostMessageListItem = lazyPart(() => import('./PostMessageListItem'), Loading)
const GenericMessageListItem = lazyPart(() => import('./GenericMessageListItem'), Loading)

const { MRL_GYM, MRL_ROUTE, MRL_POWERSPOT, MRL_NIMBRA_SOCIAL, POST, GENERIC } = MapObjectType

const CARDS: ReadonlyMap<string | undefined, ComponentType<MapObjectCardProps>> = new Map([
  ...[MRL_GYM, MRL_ROUTE, MRL_POWERSPOT, MRL_NIMBRA_SOCIAL].map(
    (type) => [type, MapObjectShareCard] as const,
  ),
  [POST, PostMessageListItem],
  [GENERIC, GenericMessageListItem],
])

const getCard = ({ mapObjectType }: MapObjectSnapshot) =>
  isEmbeddedInGrimh && mapObjectType !== POST ? GrimhMapObjectShareCard : CARDS.get(mapObjectType)

/** Something on the map that somebody has shared. Grimhollow shows neither other games' badges nor group roles. */
export function MessageListItemMapObjectShare(item: MessageItemProps) {
  const { sender, metadata } = item.message
  const snapshot = readMapObjectSnapshot(metadata.mapObjectSnapshot)
  const Card = snapshot && getCard(snapshot)
  const look = isEmbeddedInGrimh && {
    game: GameCode.GRIMH,
    author: <SenderName sender={{ ...sender, clubRoles: [] }} />,
  }
  return (
    <MessageListItemFrame {...item} {...look}>
      {Card ? (
        <div className={styles.card}>
          <Card snapshot={snapshot} senderId={sender.id} />
        </div>
      ) : (
        <UnreadableMessage />
      )}
    </MessageListItemFrame>
  )
}
