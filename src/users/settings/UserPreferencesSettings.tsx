import { useTranslation } from '@/core/i18n/useTranslation'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { UISpacer } from '@/ui/text/UISpacer'

/** The person's preferences on this device. */
export default function UserPreferencesSettings() {
  const { t } = useTranslation()
  return (
    <>
      <UISpacer h={12} />
      <ToggleGroup
        label={t('ASK_TO_SHARE_WITH_FRIENDS_AFTER_YOU_RSVP_TO_A_MEETUP')}
        toggleable
        value={!useStoredValue(PreferencesStore, 'dontShowRSVPInviteDialog')}
        onOptionChanged={(isWanted) =>
          PreferencesStore.setPreferenceEnabled('dontShowRSVPInviteDialog', !isWanted)
        }
      />
    </>
  )
}
