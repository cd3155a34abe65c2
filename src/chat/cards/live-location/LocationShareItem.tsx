import type { ComponentType } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { optional, text } from '@/core/realtime/jsonReaders'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { useSender } from '../../core/row/useSender'
import styles from './LocationShareItem.module.css'

interface Props extends MessageItemProps {
  /** Says what the sender has done. */
  deed: TextKey
  Card: ComponentType<{ shareSessionId: string }>
}

/** Says whose live location this message is about, above its card. */
export function LocationShareItem({ deed, Card, ...item }: Props) {
  const { sender, metadata } = item.message
  const name = usePersonName()(useSender()(sender))
  const author = (
    <UIText color="dark">
      <Trans i18nKey={deed} values={{ name }} components={{ NAME: <b dir="auto" /> }} />
    </UIText>
  )
  return (
    <MessageListItemFrame {...item} author={author}>
      <div className={styles.card}>
        <Card shareSessionId={optional(text)(metadata.locationShareSessionId) ?? ''} />
      </div>
    </MessageListItemFrame>
  )
}
