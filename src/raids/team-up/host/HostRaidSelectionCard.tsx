import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { BaseRaidCardWithInfoView } from '../../cards/BaseRaidCardWithInfoView'
import { TeamUpScreen } from '../TeamUpScreen'
import type { HostableRaid } from '../useHostableRaids'

interface Props {
  raid: HostableRaid
  startHosting: () => Promise<void>
  cancelHosting: (leavingSource: string) => void
}

/** The raid that the person wants to host. They have to be there, or play with a remote pass. */
export function HostRaidSelectionCard({ raid, startHosting, cancelHosting }: Props) {
  const { t } = useTranslation()
  return (
    <TeamUpScreen step={1}>
      <BaseRaidCardWithInfoView mrlGym={raid.mrlGym!}>
        <UIAsyncButton onClick={startHosting}>{t('START_HOSTING')}</UIAsyncButton>
        <UIButton onClick={() => cancelHosting('HostReadyToHost')}>{t('LEAVE')}</UIButton>
      </BaseRaidCardWithInfoView>
    </TeamUpScreen>
  )
}
