import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { ListRow } from '../lists/ListRow'
import { PictureRow } from '../lists/PictureRow'
import { useRowWindow } from '../lists/useRowWindow'
import { useScrollAnchor } from '../lists/useScrollAnchor'
import { TestIds, TestListIds } from '../test-ids'
import { getScrollParent } from '../viewport/getScrollParent'
import type { Person } from './PeopleContext'
import { PersonAvatar } from './PersonAvatar'
import type { UIAvatarProps } from './UIAvatar'
import styles from './UserList.module.css'

const DEFAULT_AVATAR_SIZE = 64
/** In pixels, above and below the avatar together. */
const ROW_PADDING = 24
/** How many rows are rendered at once, since no screen shows more. The others wait until they are near the view. */
const FIRST_ROWS = 30
/** How near to the view a row needs a box. The window reaches further. */
const GAP_MARGIN = '2000px 0px'

export interface UserListUser extends Person {
  id: string
  name: string
  /** A second line, under the name. */
  details?: string | null
}

/** How each row is drawn. Every function gets the whole record that the screen has passed in. */
interface RowProps<User> {
  onClickUser?: (user: User) => void
  /** In px. */
  avatarSize?: number
  avatarStyle?: UIAvatarProps['avatarStyle']
  /** A tap on the avatar opens the profile instead of calling `onClickUser`. */
  useActiveAvatar?: boolean
  /** Replaces the avatar and its adornment. */
  renderAvatar?: (user: User) => ReactNode
  /** Shown over the avatar, where it has to position itself. */
  renderAvatarAdornment?: (user: User) => ReactNode
  renderUserListName?: (user: User) => ReactNode
  /** Replaces avatar, name and details. */
  renderUserListItem?: (user: User) => ReactNode
  renderEndAdornment?: (user: User) => ReactNode
  /** For lists in which people are selected: makes each row a check box. */
  isUserChecked?: (user: User) => boolean
  isUserDisabled?: (user: User) => boolean
  userListItemClassName?: string
  /** The class of the name and the details, or of what replaces them. */
  userClassName?: string
}

interface Props<User> extends RowProps<User> {
  users: readonly User[]
}

function UserRow<User extends UserListUser>({
  user,
  onClickUser,
  avatarSize,
  avatarStyle,
  useActiveAvatar = false,
  renderAvatar,
  renderAvatarAdornment,
  renderUserListName,
  renderUserListItem,
  renderEndAdornment,
  isUserChecked,
  isUserDisabled,
  userListItemClassName,
  userClassName,
}: RowProps<User> & { user: User }) {
  const { name, details } = user

  const renderPicture = () => {
    if (renderAvatar) return renderAvatar(user)
    return (
      <div className={styles.picture}>
        <PersonAvatar
          person={{ displayName: name, ...user }}
          opensProfile={useActiveAvatar}
          avatarStyle={avatarStyle}
          size={avatarSize || DEFAULT_AVATAR_SIZE}
        />
        {renderAvatarAdornment?.(user)}
      </div>
    )
  }
  const body = renderUserListItem
    ? { name: renderUserListItem(user) }
    : { picture: renderPicture(), name: renderUserListName?.(user) ?? name, details }

  return (
    <PictureRow
      {...body}
      end={renderEndAdornment?.(user)}
      onClick={onClickUser && (() => onClickUser(user))}
      isChecked={isUserChecked?.(user)}
      isDisabled={isUserDisabled?.(user)}
      className={userListItemClassName}
      textClassName={userClassName}
      dataTestName={name}
      dataTestTextListId={TestListIds.UserDetailsId}
    />
  )
}

/** A list of people. The screen decides what a tap does. */
export function UserList<User extends UserListUser>({ users, ...rowProps }: Props<User>) {
  const rowHeight = (rowProps.avatarSize || DEFAULT_AVATAR_SIZE) + ROW_PADDING
  const list = useRef<HTMLUListElement>(null)
  const viewport = useRef<HTMLElement>(null)
  // In a layout effect, which runs before the rows begin to observe the viewport.
  useLayoutEffect(() => {
    viewport.current = getScrollParent(list.current!.parentElement) as HTMLElement
  })
  const isLong = users.length > FIRST_ROWS
  // Rows enter and leave the window, which makes browsers lose the place.
  useScrollAnchor(viewport, { movingRows: isLong })

  const keys = users.map(({ id }) => id)
  const rowWindow = useRowWindow(keys, { content: list, firstRows: FIRST_ROWS, rowHeight })
  const { start, end, getHeight, getGap } = rowWindow
  const moveWindow = useEffectEvent(() => rowWindow.moveWindow(viewport.current!.getBoundingClientRect()))
  // Each time the window or the list has changed, a new observer reports whether a gap is near.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the changes
  useEffect(() => {
    if (!isLong) return
    const observer = new IntersectionObserver(
      (gaps) => gaps.some(({ isIntersecting }) => isIntersecting) && moveWindow(),
      { root: viewport.current, rootMargin: GAP_MARGIN },
    )
    for (const gap of list.current!.querySelectorAll('[data-gap]')) observer.observe(gap)
    return () => observer.disconnect()
  }, [isLong, users.length, start, end])

  const renderRow = (user: User, index: number) => (
    <li key={`user-${user.id}`}>
      <ListRow viewport={viewport} expectedHeight={index < FIRST_ROWS ? undefined : getHeight(user.id)}>
        <UserRow {...rowProps} user={user} />
      </ListRow>
    </li>
  )
  const renderGap = (key: string, height: number) =>
    isLong && <li key={key} data-gap aria-hidden style={{ height }} />
  return (
    <ul ref={list} className={styles.list} data-test-id={TestIds.UserListParentId}>
      {/* In one array, so that a row can move from one part to another. */}
      {[
        ...users.slice(0, FIRST_ROWS).map(renderRow),
        renderGap('above', getGap(FIRST_ROWS, start)),
        ...users.slice(start, end).map((user, place) => renderRow(user, start + place)),
        renderGap('below', getGap(end)),
      ]}
    </ul>
  )
}
