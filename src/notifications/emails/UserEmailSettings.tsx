import { debounce } from 'es-toolkit'
import { useEffect, useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserEmailSettings_me$key } from '@/__generated__/UserEmailSettings_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { NotificationSettingsGroup } from '@/notifications/settings/NotificationSettingsGroup'
import { ToggleGroup } from '@/notifications/settings/ToggleGroup'
import { UpdateUserEmailSettingsMutation } from './UpdateUserEmailSettingsMutation'

/** Which emails the person wants. */
export default function UserEmailSettings(props: { me: UserEmailSettings_me$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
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

  const saveSoon = useMemo(() => {
    const save = (marketingEmails: boolean) =>
      UpdateUserEmailSettingsMutation.commit(environment, { marketingEmails }).catch((error) =>
        logError('UpdateUserEmailSettings', 'updateUserEmailSettings', 'UserEmailSettings', error),
      )
    return debounce(save, TimeMs.SECOND)
  }, [environment])
  // Whoever comes back at once finds what they have chosen.
  useEffect(() => saveSoon.flush, [saveSoon])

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
