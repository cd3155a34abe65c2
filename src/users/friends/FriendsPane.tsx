import listOutline from 'ionicons/svg/list-outline.svg?raw'
import removeCircle from 'ionicons/svg/remove-circle.svg?raw'
import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { useFriendsList_me$key } from '@/__generated__/useFriendsList_me.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { SearchField } from '@/ui/inputs/SearchField'
import { ListNote } from '@/ui/lists/ListNote'
import { scrollWithoutAnchor } from '@/ui/lists/useScrollAnchor'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { PictureNote } from '@/ui/pages/PictureNote'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserList } from '@/ui/people/UserList'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { getScrollParent } from '@/ui/viewport/getScrollParent'
import styles from './FriendsPane.module.css'
import search from './StickySearch.module.css'
import { type FriendRow, toFriendRows } from './toFriendRows'
import { useFriendsList } from './useFriendsList'
import { useFriendUpdates } from './useFriendUpdates'

const RemoveFriendDialog = lazyPart(() => import('./RemoveFriendDialog'))

/** The person's friends, to view, to search and, in edit mode, to remove. */
export function FriendsPane({ me }: { me: useFriendsList_me$key }) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const { viewUser } = useUserProfileDialog()
  const [searchText, setSearchText] = useState('')
  const field = useRef<HTMLDivElement>(null)
  const placeBeforeSearch = useRef(0)
  const [isEditing, setIsEditing] = useState(false)
  useFriendUpdates()
  const friends = useFriendsList(me)
  usePageTitle(t('FRIENDS_COUNT', { count: friends.length }))
  const { onApp, notOnApp } = toFriendRows(friends, searchText, getName)
  // Once nobody is left to remove, editing ends for good, even if friends appear again later.
  if (isEditing && !onApp.length) setIsEditing(false)

  /** Each search shows its results from the top. Clearing it leads back to where the list was before. */
  const searchFor = (text: string) => {
    const view = getScrollParent(field.current)!
    if (!searchText) placeBeforeSearch.current = view.scrollTop
    flushSync(() => setSearchText(text))
    scrollWithoutAnchor(view, text ? 0 : placeBeforeSearch.current)
  }

  const removal = useDialog(({ id, name, details }: FriendRow, { close, ...dialog }) => (
    <RemoveFriendDialog {...dialog} userId={id} username={details || name} onClose={close} />
  ))
  const renderRemoveButton = (friend: FriendRow) => (
    <UIIconButton
      icon={removeCircle}
      size={18}
      color="danger"
      aria-label={`${t('UNFRIEND')}, ${friend.name}`}
      onClick={(event) => {
        event.stopPropagation()
        removal.open(friend)
      }}
    />
  )
  return (
    <>
      <HeaderEnd>
        <UIButton fill="clear" size="small" disabled={!onApp.length} onClick={() => setIsEditing(!isEditing)}>
          {t(isEditing ? 'DONE' : 'EDIT')}
        </UIButton>
      </HeaderEnd>
      {friends.length > 0 ? (
        <>
          <div ref={field} className={search.search}>
            <SearchField
              value={searchText}
              onChange={searchFor}
              dataTestId={TestIds.ManageFriendsSearchInputId}
            />
          </div>
          {onApp.length > 0 && (
            <UserList
              users={onApp}
              avatarStyle="circle"
              avatarSize={56}
              renderAvatarAdornment={({ badges }) => (
                <UserCommunityBadge badges={badges} overflow="top-left-user-56" />
              )}
              renderEndAdornment={isEditing ? renderRemoveButton : undefined}
              onClickUser={({ id }) => viewUser(id, ReportContext.MANAGE_FRIENDS)}
            />
          )}
          {notOnApp.length > 0 && (
            <section>
              <h2 className={styles.label}>
                <UIText variant="h4" weight="bold" color="medium">
                  {t('NOT_ON_ORVENDA_CHAT')}
                </UIText>
              </h2>
              <UserList users={notOnApp} avatarStyle="circle" avatarSize={56} />
            </section>
          )}
          <div role="status">
            {!onApp.length && !notOnApp.length && <ListNote>{t('NO_USERS_FOUND')}</ListNote>}
          </div>
        </>
      ) : (
        <PictureNote picture={<UIIcon icon={listOutline} size={40} color="dark" />}>
          {t('NO_FRIENDS')}
        </PictureNote>
      )}
      {removal.dialog}
    </>
  )
}
