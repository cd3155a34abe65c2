import { graphql } from 'react-relay'
import type { UserFriendSuggestionSettings_me$key } from '@/__generated__/UserFriendSuggestionSettings_me.graphql'
import type { UserFriendSuggestionSettings_Query } from '@/__generated__/UserFriendSuggestionSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UpdateIsIncludeAsFriendSuggestionAllowedMutation } from './UpdateIsIncludeAsFriendSuggestionAllowedMutation'

/** Whether the person is suggested to others as a friend. */
export default function UserFriendSuggestionSettings() {
  return (
    <QueryView<UserFriendSuggestionSettings_Query>
      query={graphql`
        query UserFriendSuggestionSettings_Query {
          me {
            ...UserFriendSuggestionSettings_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <FriendSuggestionSettings me={me} />}
    </QueryView>
  )
}

function FriendSuggestionSettings(props: { me: UserFriendSuggestionSettings_me$key }) {
  const { t } = useTranslation()
  const { id, isIncludeAsFriendSuggestionAllowed } = useFragmentData(
    graphql`
      fragment UserFriendSuggestionSettings_me on User {
        id
        isIncludeAsFriendSuggestionAllowed
      }
    `,
    props.me,
  )
  const saveSoon = useSaveSoon(UpdateIsIncludeAsFriendSuggestionAllowedMutation, ({ message }) =>
    logError(
      'UpdateIsIncludeAsFriendSuggestionAllowed',
      'saveSetting',
      'UserFriendSuggestionSettings',
      message,
    ),
  )
  return (
    <>
      <UISpacer h={12} />
      <ToggleGroup
        label={t('INCLUDE_ME_IN_FRIEND_SUGGESTIONS')}
        toggleable
        value={isIncludeAsFriendSuggestionAllowed}
        onOptionChanged={(isAllowed) => saveSoon(id, { isAllowed })}
      />
    </>
  )
}
