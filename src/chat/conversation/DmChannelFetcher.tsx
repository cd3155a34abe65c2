import { graphql } from 'react-relay'
import type { DmChannelFetcher_Query } from '@/__generated__/DmChannelFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UINavPane } from '@/ui/slides/UINavPane'
import { ChannelChatView } from './ChannelChatView'

interface Props {
  channelId: string
  close: () => void
}

/** The page of a conversation. */
export default function DmChannelFetcher({ channelId, close }: Props) {
  const { t } = useTranslation()
  const frame = { title: '', onClickBack: close, respectSafeArea: !isEmbedded, scrollable: false }
  return (
    <QueryView<DmChannelFetcher_Query>
      query={graphql`
        query DmChannelFetcher_Query($channelId: ID!) {
          me {
            ...ChannelChatView_me
          }
          channel(id: $channelId) {
            ...ChannelChatView_channel
          }
        }
      `}
      variables={{ channelId }}
      loading={
        <UINavPane {...frame}>
          <UIDelayedSpinner />
        </UINavPane>
      }
      failure={(retry) => (
        <UINavPane {...frame}>
          <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />
        </UINavPane>
      )}
    >
      {({ me, channel }) =>
        me && channel && <ChannelChatView key={channelId} me={me} channel={channel} onClickBack={close} />
      }
    </QueryView>
  )
}
