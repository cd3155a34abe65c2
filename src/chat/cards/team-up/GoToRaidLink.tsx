import { graphql } from 'react-relay'
import type { GoToRaidLink_lobby$key } from '@/__generated__/GoToRaidLink_lobby.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { UIText } from '@/ui/text/UIText'
import { GameLink } from '../GameLink'

interface Props {
  lobby: GoToRaidLink_lobby$key
  isHost: boolean
}

/** Opens the raid's gym in Morletta. */
export function GoToRaidLink({ isHost, ...props }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientTeamUpAction } = useAnalytics()
  const { id, mapObject } = useFragmentData(
    graphql`
      fragment GoToRaidLink_lobby on MrlRaidLobby {
        id
        mapObject {
          id
          mrlGym {
            deepLinkUrl
          }
        }
      }
    `,
    props.lobby,
  )
  // Somebody who comes back from the game may have played the raid.
  useRefreshAfterAbsence()
  if (!hasFeatureFlag(FeatureFlag.DEEP_LINK_MRL_GYM)) return null
  return (
    <GameLink
      url={mapObject?.mrlGym?.deepLinkUrl ?? ''}
      icon={<RaidBossIcon />}
      onClick={() =>
        void trackClientTeamUpAction('TeamUpV2DeepLink', {
          isHost,
          lobbyId: id,
          dropId: mapObject?.id ?? '',
        })
      }
    >
      <UIText variant="subtitle2" weight="bold" textTransform="uppercase">
        {t('GO_TO_RAID')}
      </UIText>
    </GameLink>
  )
}
