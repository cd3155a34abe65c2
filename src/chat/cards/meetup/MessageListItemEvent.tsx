import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { optional, text } from '@/core/realtime/jsonReaders'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { SenderName } from '../../core/row/SenderName'
import { useMessageWarning } from '../../core/row/useMessageWarning'
import { CardBox } from '../CardBox'

/** About the height of a meetup's card, in pixels. */
const HEIGHT = 191

const SharedMeetup = lazyPart(
  async () => {
    const [card] = await Promise.all([import('./SharedMeetup'), EventDetailsProvider.preload()])
    return card
  },
  () => <CardBox height={HEIGHT} />,
)

/** Somebody has shared a meetup. */
export function MessageListItemEvent(item: MessageItemProps) {
  const { sender, metadata } = item.message
  const warning = useMessageWarning(item.message)
  const author = (
    <UIText color="dark">
      <Trans
        i18nKey="SHARED_A_MEETUP"
        values={{ displayName: sender.name }}
        components={{ DISPLAYNAME: <SenderName sender={sender} /> }}
      />
    </UIText>
  )
  return (
    <MessageListItemFrame {...item} author={author}>
      {/* The badges on the card's corner stick out. */}
      <UISpacer h={12} />
      <SharedMeetup
        eventId={optional(text)(metadata.activityReminderId) ?? ''}
        isHiddenByMessage={warning !== undefined}
        height={HEIGHT}
      />
      <UISpacer h={8} />
    </MessageListItemFrame>
  )
}
