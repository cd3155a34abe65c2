import { useTranslation } from '@/core/i18n/useTranslation'
import { ChannelHashIcon } from '@/ui/icons/ChannelHashIcon'
import { UIText } from '@/ui/text/UIText'
import type { MentionedChannel } from '../../message/ChatMessage'
import { SuggestionList } from './SuggestionList'

interface Props {
  searchStr: string
  fetchChannels: (search: string, signal: AbortSignal) => Promise<readonly MentionedChannel[]>
  addHashtag: (channel: MentionedChannel) => void
}

/** Offers the text channels that somebody may mean by "#ra". */
export function ChatHashtagPicker({ searchStr, fetchChannels, addHashtag }: Props) {
  const { t } = useTranslation()
  return (
    <SuggestionList
      name={t('CHANNELS')}
      searchStr={searchStr}
      minLength={1}
      find={fetchChannels}
      action="fetchChannels"
      file="ChatHashtagPicker"
      onPick={addHashtag}
    >
      {({ name }) => (
        <>
          <ChannelHashIcon />
          <UIText weight="medium" color="dark">
            {name}
          </UIText>
        </>
      )}
    </SuggestionList>
  )
}
