import { useState } from 'react'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UserEmailSettings_me$key } from '@/__generated__/UserEmailSettings_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { NotificationSettingsGroup } from '@/notifications/settings/NotificationSettingsGroup'
import { ToggleGroup } from '@/notifications/settings/ToggleGroup'
import { useSaveSoon } from '@/notifications/settings/useSaveSoon'
import { UpdateUserEmailSettingsMutation } from './UpdateUserEmailSettingsMutation'

const save = (environment: Environment, marketingEmails: boolean) =>
  UpdateUserEmailSettingsMutation.commit(environment, { marketingEmails }).catch((error) =>
    logError('UpdateUserEmailSettings', 'updateUserEmailSettings', 'UserEmailSettings', error),
  )

/** Which emails the person wants. */
export default function UserEmailSettings(props: { me: UserEmailSettings_me$key }) {
  const { t } = useTranslation()
  const { emailSettings } = useFragmentData(
    graphql`
      fragment UserEmailSettings_me on User {
        emailSettings {
          marketingEmails
        }
      }
    `,
    props.me,
  )
  const [marketingEmails, setMarketingEmails] = useState(emailSettings?.marketingEmails ?? false)

  const saveSoon = useSaveSoon(save)

  return (
    <NotificationSettingsGroup name={t('NEWS_AND_OFFERS')}>
      <ToggleGroup
        label={t('FOR_EVENTS_OFFERS_UPDATES')}
        toggleable
        value={marketingEmails}
        disabledValue={false}
        enabledValue
        onOptionChanged={(isWanted) => {
          setMarketingEmails(isWanted)
          saveSoon(isWanted)
        }}
      />
    </NotificationSettingsGroup>
  )
}
