import { graphql } from 'react-relay'
import type { PostSharingOptions_me$key } from '@/__generated__/PostSharingOptions_me.graphql'
import { ShareRecipientSource } from '@/chat/share/ShareRecipient'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIText } from '@/ui/text/UIText'
import { useFriendsList } from '@/users/friends/useFriendsList'
import type { SharedPost } from './getPostShareMetadata'
import styles from './PostSharingOptions.module.css'
import { usePostSharePane } from './usePostSharePane'

const AddFriendsPage = lazyPart(() => import('@/users/friends/AddFriendsPage'), UIDelayedSpinner)
const NearbyClubsQR = lazyPart(() => import('@/clubs/nearby/NearbyClubsQR'), UIDelayedSpinner)

interface Props {
  me: PostSharingOptions_me$key
  post: SharedPost
  mapObjectId: string
  /** Called when the person goes elsewhere from here. */
  closeSheet: () => void
}

/** Shares a new post with friends or groups. People who have none can find some here. */
export function PostSharingOptions({ post, mapObjectId, closeSheet, ...props }: Props) {
  const { t } = useTranslation()
  const sharePane = usePostSharePane(post, mapObjectId, closeSheet)
  const me = useFragmentData(
    graphql`
      fragment PostSharingOptions_me on User {
        dmChannelsConnection(first: 1) {
          edges {
            node {
              id
            }
          }
        }
        memberOf(first: 1) {
          edges {
            node {
              id
            }
          }
        }
        ...useFriendsList_me
      }
    `,
    props.me,
  )
  const friendsOnApp = useFriendsList(me).filter(({ isQuillmar }) => isQuillmar)
  const hasFriends = friendsOnApp.length > 0 || Boolean(me.dmChannelsConnection?.edges.length)
  const hasGroups = Boolean(me.memberOf?.edges.length)

  const finder = useDialog((kind: 'friends' | 'groups', { close, ...controls }) => {
    const Content = kind === 'friends' ? AddFriendsPage : NearbyClubsQR
    const leave = () => {
      close()
      closeSheet()
    }
    return (
      <UIDialogPane
        {...controls}
        close={close}
        headerText={t(kind === 'friends' ? 'ADD_FRIENDS' : 'NEARBY_COMMUNITIES')}
        scrollable
        paneContentClassName={kind === 'groups' ? styles.groups : undefined}
      >
        <Content close={leave} />
      </UIDialogPane>
    )
  })
  const share = (source: ShareRecipientSource) =>
    sharePane.open({ analyticsPayload: { dropId: mapObjectId, hasRaid: false }, sources: [source] })

  const getQuestion = () => {
    if (hasFriends) return hasGroups ? 'WANT_TO_SHARE' : 'NOT_IN_GROUPS'
    return hasGroups ? 'NO_FRIENDS_TO_SHARE' : 'SORRY_NO_SHARE_RECIPIENTS'
  }
  return (
    <div className={styles.options}>
      <UIText color="dark">{t(getQuestion())}</UIText>
      <div className={styles.buttons}>
        <UIButton
          fill="outline"
          color="dark"
          onClick={() => (hasFriends ? share(ShareRecipientSource.DM) : finder.open('friends'))}
        >
          {t(hasFriends ? 'FRIENDS' : 'ADD_FRIENDS')}
        </UIButton>
        <UIButton
          fill="outline"
          color="dark"
          onClick={() => (hasGroups ? share(ShareRecipientSource.CLUB) : finder.open('groups'))}
        >
          {t(hasGroups ? 'GROUPS' : 'EXPLORE_GROUPS')}
        </UIButton>
      </div>
      {finder.dialog}
      {sharePane.dialog}
    </div>
  )
}
