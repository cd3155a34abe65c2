import { useTranslation } from '@/core/i18n/useTranslation'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { NotificationScope } from './NotificationScope'
import { NotificationSettingsGroup } from './NotificationSettingsGroup'
import { NotificationToggle } from './NotificationToggle'
import { useScopeOptions } from './useScopeOptions'

export interface FlareScopes {
  readonly beaconNearMeScope: string
  readonly beaconSameLitScope: string
  readonly outgoingFlareScope: string
}

interface Props {
  scopes: FlareScopes
  change: (changes: Partial<FlareScopes>) => void
}

/** Whose flares the person is notified of, and who is notified of theirs. */
export function FlareSettings({ scopes, change }: Props) {
  const { t } = useTranslation()
  const scopeOptions = useScopeOptions()
  return (
    <NotificationSettingsGroup name={t('FLARES')}>
      <NotificationToggle
        label={t('SOMEONE_LIGHTS_A_FLARE_NEAR_ME')}
        value={scopes.beaconNearMeScope}
        options={scopeOptions}
        onChange={(beaconNearMeScope) => change({ beaconNearMeScope })}
      />
      <NotificationToggle
        label={t('SOMEONE_LIGHTS_A_FLARE_I_HAVE_LIT')}
        value={scopes.beaconSameLitScope}
        options={scopeOptions}
        onChange={(beaconSameLitScope) => change({ beaconSameLitScope })}
      />
      <ToggleGroup
        label={t('OUTGOING_FLARE')}
        value={scopes.outgoingFlareScope}
        options={[{ name: t('NOBODY'), value: NotificationScope.NONE }, ...scopeOptions]}
        onOptionChanged={(outgoingFlareScope) => change({ outgoingFlareScope })}
      />
    </NotificationSettingsGroup>
  )
}
