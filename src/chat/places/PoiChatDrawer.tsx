import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { isStandalone } from '@/core/platform/platform'
import { UIDrawer } from '@/ui/drawer/UIDrawer'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { useIsKeyboardShown } from '@/ui/viewport/useIsKeyboardShown'
import { usePoiChat } from './PoiChatContext'
import { PoiChatFrame } from './PoiChatFrame'
import { PoiChatType } from './PoiChatType'
import { useLongAbsence } from './presence/useLongAbsence'

const PoiChatFetcher = lazyPart(() => import('./PoiChatFetcher'), PoiChatFrame)
const RaidLobbyChatFetcher = lazyPart(() => import('../raid-lobby/RaidLobbyChatFetcher'), PoiChatFrame)

/** Shares of the screen's height. */
const POI_CHAT_DRAWER_SIZES = { large: 0.9, small: 0.65 }

const PAN_DISTANCES = { panDownALot: 100 }

interface Props {
  /** The map object, or the lobby of a raid. */
  entityId: string
  type: PoiChatType
  isOpen: boolean
}

/** The chat of a place, over the page on which it was opened. */
export default function PoiChatDrawer({ entityId, type, isOpen }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const { hidePoiChat } = usePoiChat()!
  // Above a keyboard, little would be left of a small one.
  const isKeyboardShown = useIsKeyboardShown()
  const isLarge =
    isKeyboardShown ||
    (hasFeatureFlag(FeatureFlag.MRL_EXPERIMENT_ONE) &&
      (!isStandalone || hasFeatureFlag(FeatureFlag.MRL_EXPERIMENT_ONE_STANDALONE_BUTTON)))
  const height = POI_CHAT_DRAWER_SIZES[isLarge ? 'large' : 'small']
  // Nobody should lose sight of a raid through a careless swipe, or while they play it in the game.
  const canSlipAway = type === PoiChatType.POI
  useLongAbsence(() => canSlipAway && hidePoiChat())
  return (
    <UIDrawer
      isOpen={isOpen}
      gesturesEnabled={canSlipAway}
      hideHandle
      drawerConfig={{ initial: height, expanded: height }}
      panDistanceConfig={PAN_DISTANCES}
      onWillCollapse={hidePoiChat}
      enableHardwareBack
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
      close={hidePoiChat}
    >
      <UIErrorBoundary key={entityId} renderError={(clearError) => <PoiChatFrame retry={clearError} />}>
        {type === PoiChatType.RAIDLOBBY ? (
          <RaidLobbyChatFetcher lobbyId={entityId} />
        ) : (
          <PoiChatFetcher mapObjectId={entityId} />
        )}
      </UIErrorBoundary>
    </UIDrawer>
  )
}
