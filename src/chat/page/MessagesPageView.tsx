import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MessagesPageView_me$key } from '@/__generated__/MessagesPageView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/pages/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { UIAvatar } from '@/ui/people/UIAvatar'

interface Props {
  me: MessagesPageView_me$key
}

/** The person's conversations. */
export default function MessagesPageView({ me }: Props) {
  const { t } = useTranslation()
  const { dmChannelsConnection } = useFragmentData(
    graphql`
      fragment MessagesPageView_me on User {
        dmChannelsConnection(first: 20) {
          edges {
            node {
              id
              name
              avatarUrl
            }
          }
        }
      }
    `,
    me,
  )
  const items = (dmChannelsConnection?.edges ?? []).map(({ node: { id, name, avatarUrl } }) => ({
    id,
    name,
    picture: <UIAvatar avatarUrl={avatarUrl} name={name} size={48} allowRandomBgColor />,
  }))
  return items.length > 0 ? (
    <PictureList items={items} />
  ) : (
    <PictureNote picture={<UIImage src={CHAT_IMAGE} />}>{t('NO_CONVERSATIONS_YET')}</PictureNote>
  )
}
