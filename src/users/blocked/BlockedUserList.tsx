import { graphql } from 'react-relay'
import type { BlockedUserList_me$key } from '@/__generated__/BlockedUserList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { ListNote } from '@/ui/lists/ListNote'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { useUnblockUser } from './useUnblockUser'

/** Everybody whom the person has blocked, with a button to unblock each. */
export function BlockedUserList(props: { me: BlockedUserList_me$key }) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const unblockUser = useUnblockUser()
  const { blockedUsers } = useFragmentData(
    graphql`
      fragment BlockedUserList_me on User {
        blockedUsers {
          id
          displayName
          username
          avatarUrl
        }
      }
    `,
    props.me,
  )
  const isHasty = useHastyTapCheck(blockedUsers.length)
  if (!blockedUsers.length) return <ListNote>{t('NO_BLOCKED_USERS')}</ListNote>
  return (
    <UserList
      users={blockedUsers.map((user) => ({
        ...user,
        name: getName(user),
        details: user.username && `@${user.username}`,
      }))}
      renderEndAdornment={({ id, name }) => (
        <UIAsyncButton
          size="small"
          color="danger"
          aria-label={`${t('UNBLOCK')}, ${name}`}
          onClick={() => isHasty() || unblockUser(id)}
        >
          {t('UNBLOCK')}
        </UIAsyncButton>
      )}
    />
  )
}
