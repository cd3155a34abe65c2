import { graphql } from 'react-relay'
import type { RaidDetailsDialog_mrlGym$key } from '@/__generated__/RaidDetailsDialog_mrlGym.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HiddenDialogTitle } from '@/ui/dialogs/HiddenDialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'

const BaseRaidCardWithInfoView = lazyPart(async () => ({
  default: (await import('@/raids/cards/BaseRaidCardWithInfoView')).BaseRaidCardWithInfoView,
}))

/** Where the raid is, against whom, and until when. */
export function RaidDetailsDialog({
  mrlGym,
  ...controls
}: DialogControls & { mrlGym: RaidDetailsDialog_mrlGym$key }) {
  const { t } = useTranslation()
  const gym = useFragmentData(
    graphql`
      fragment RaidDetailsDialog_mrlGym on MRLGym {
        raid {
          bossName
        }
        ...BaseRaidCardWithInfoView_mrlGym
      }
    `,
    mrlGym,
  )
  return (
    <UIDialog {...controls} type="drawer">
      {/* The card names the boss, too. */}
      <HiddenDialogTitle>{gym.raid?.bossName || t('VIEW_RAID_DETAILS')}</HiddenDialogTitle>
      <BaseRaidCardWithInfoView mrlGym={gym} showRemoteRequirement />
    </UIDialog>
  )
}
