import { graphql } from 'react-relay'
import type { ClubChannelRecipient_channel$key } from '@/__generated__/ClubChannelRecipient_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ClubChannelListItem } from '@/ui/lists/ClubChannelListItem'
import { ChannelType } from '../conversation/ChannelType'
import styles from './ClubChannelRecipient.module.css'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'

interface Props {
  channel: ClubChannelRecipient_channel$key
  clubId: string
  /** Whether the person may write even in read-only channels. */
  canWriteEverywhere: boolean
  isSelected: boolean
  onRecipientsSelected: OnRecipientsSelected
}

/** A text channel of a club. */
export function ClubChannelRecipient({
  clubId,
  canWriteEverywhere,
  isSelected,
  onRecipientsSelected,
  ...props
}: Props) {
  const { id, name, isReadOnly } = useFragmentData(
    graphql`
      fragment ClubChannelRecipient_channel on Channel {
        id
        name
        isReadOnly
      }
    `,
    props.channel,
  )
  const isClosed = Boolean(isReadOnly) && !canWriteEverywhere
  const pick = () =>
    onRecipientsSelected(
      [{ channelId: id, channelName: name, channelType: ChannelType.TEXT, clubId }],
      ShareRecipientSource.CLUB,
    )
  return (
    <ClubChannelListItem
      name={name}
      indicateReadOnly={isClosed}
      isChecked={isClosed ? undefined : isSelected}
      onClick={isClosed ? undefined : pick}
      className={isSelected ? styles.selected : undefined}
      dataTestName={name}
    />
  )
}
