import { graphql } from 'react-relay'
import type { UserEmailSettings_me$key } from '@/__generated__/UserEmailSettings_me.graphql'
import type { UserEmailSettings_Query } from '@/__generated__/UserEmailSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { NotificationSettingsGroup } from '../settings/NotificationSettingsGroup'
import { UpdateUserEmailSettingsMutation } from './UpdateUserEmailSettingsMutation'

/** Which emails the person wants. */
export default function UserEmailSettings() {
  return (
    <QueryView<UserEmailSettings_Query>
      query={graphql`
        query UserEmailSettings_Query {
          me {
            ...UserEmailSettings_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <EmailSettings me={me} />}
    </QueryView>
  )
}

function EmailSettings(props: { me: UserEmailSettings_me$key }) {
  const { t } = useTranslation()
  const { id, emailSettings } = useFragmentData(
    graphql`
      fragment UserEmailSettings_me on User {
        id
        emailSettings {
          marketingEmails
        }
      }
    `,
    props.me,
  )
  const saveSoon = useSaveSoon(UpdateUserEmailSettingsMutation, ({ message }) =>
    logError('UpdateUserEmailSettings', 'updateUserEmailSettings', 'UserEmailSettings', message),
  )

  return (
    <NotificationSettingsGroup name={t('NEWS_AND_OFFERS')}>
      <ToggleGroup
        label={t('FOR_EVENTS_OFFERS_UPDATES')}
        toggleable
        value={emailSettings?.marketingEmails ?? false}
        onOptionChanged={(marketingEmails) => saveSoon(id, { marketingEmails })}
      />
    </NotificationSettingsGroup>
  )
}
