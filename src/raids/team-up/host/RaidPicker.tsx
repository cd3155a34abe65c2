import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { RaidOption } from '../../cards/RaidOption'
import { TeamUpScreen } from '../TeamUpScreen'
import type { HostableRaid } from '../useHostableRaids'

interface Props {
  raids: readonly HostableRaid[]
  choose: (mapObjectId: string) => void
  cancelHosting: (leavingSource: string) => void
}

/** The raids near the person, on a map and as cards. */
export function RaidPicker({ raids, choose, cancelHosting }: Props) {
  const { t } = useTranslation()
  return (
    <TeamUpScreen step={1}>
      {raids.map((raid) => (
        <RaidOption key={raid.id} mapObj={raid} isSelected={false} handleMorletClick={choose} />
      ))}
      <UIButton onClick={() => cancelHosting('HostRaidPicker')}>{t('BACK')}</UIButton>
    </TeamUpScreen>
  )
}
