import gameController from 'ionicons/svg/game-controller.svg?raw'
import image from 'ionicons/svg/image.svg?raw'
import layers from 'ionicons/svg/layers.svg?raw'
import leaf from 'ionicons/svg/leaf.svg?raw'
import paw from 'ionicons/svg/paw.svg?raw'
import prism from 'ionicons/svg/prism.svg?raw'
import shield from 'ionicons/svg/shield.svg?raw'
import trailSign from 'ionicons/svg/trail-sign.svg?raw'
import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { EventIcon } from '@/ui/icons/EventIcon'
import { FlareIcon } from '@/ui/icons/FlareIcon'
import { GroupIcon } from '@/ui/icons/GroupIcon'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { ThvBattleIcon } from '@/ui/icons/ThvBattleIcon'
import { UIIcon } from '@/ui/text/UIIcon'
import { DOT_COLORS } from '../engine/overlay/atlases/CLUSTER_DOT_ICONS'
import type { MapFilterType } from './MapFilterType'
import { OrmFilterIcon } from './OrmFilterIcon'

interface Pill {
  textKey: TextKey
  /** Selects the plural form of the text. */
  count?: number
  icon: ReactNode
  color: string
  /** Colours the icon itself instead of its background. */
  isPlain?: boolean
}

const NEUTRAL = 'var(--color-medium)'

export const GENERAL_ICON = <UIIcon icon={layers} />

export const MAP_FILTER_PILLS: Partial<Record<MapFilterType | 'ALL', Pill>> = {
  ALL: { textKey: 'ALL', icon: GENERAL_ICON, color: 'var(--color-tab-bar)' },
  EVENTS: { textKey: 'MEETUPS', icon: <EventIcon />, color: DOT_COLORS.event },
  POSTS: { textKey: 'POSTS', icon: <UIIcon icon={image} />, color: DOT_COLORS.post },
  GROUPS: { textKey: 'GROUPS_TEXT', icon: <GroupIcon />, color: DOT_COLORS.default },
  PARKS: { textKey: 'PARKS', icon: <UIIcon icon={leaf} />, color: DOT_COLORS.park },
  RAIDS: { textKey: 'RAIDS', icon: <RaidBossIcon />, color: DOT_COLORS.raid },
  FLARES: { textKey: 'FLARES', icon: <FlareIcon />, color: DOT_COLORS.active },
  ROUTES: { textKey: 'ROUTES', icon: <UIIcon icon={trailSign} />, color: DOT_COLORS.route },
  GYMS: { textKey: 'GYMS', icon: <UIIcon icon={shield} />, color: DOT_COLORS.gym },
  POPULAR_PLAY_AREA: {
    textKey: 'PLAY',
    icon: <UIIcon icon={gameController} />,
    color: NEUTRAL,
    isPlain: true,
  },
  POPULAR_RAID_AREA: { textKey: 'RAID', icon: <RaidBossIcon />, color: DOT_COLORS.raid, isPlain: true },
  MAX: { textKey: 'MAX', icon: <ThvBattleIcon />, color: DOT_COLORS.powerspot },
  THV: { textKey: 'THV', icon: <ThvBattleIcon />, color: DOT_COLORS.powerspot },
  ORM: { textKey: 'ORM', icon: <OrmFilterIcon />, color: DOT_COLORS.powerspot },
  PLAYGROUNDS: { textKey: 'PLAYGROUNDS', icon: <UIIcon icon={paw} />, color: DOT_COLORS.playground },
  EVENT_RAIDS: { textKey: 'EVENT_RAIDS', icon: <RaidBossIcon />, color: DOT_COLORS.activeCaClEvent },
  LIVE_EVENTS: { textKey: 'LIVE_EVENTS', icon: GENERAL_ICON, color: DOT_COLORS.liveEvent },
  WAYSTONES: { textKey: 'WAYSTONE', count: 2, icon: <UIIcon icon={prism} />, color: DOT_COLORS.default },
}
