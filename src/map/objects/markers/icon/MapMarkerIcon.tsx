import type { ComponentType } from 'react'
import { AmbassadorBadgeIcon } from '@/ui/badges/AmbassadorBadgeIcon'
import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { CommunityBadgeIcon } from '@/ui/badges/CommunityBadgeIcon'
import { GrimhAmbassadorBadgeIcon } from '@/ui/badges/GrimhAmbassadorBadgeIcon'
import { classNames } from '@/ui/classNames'
import { GroupIcon } from '@/ui/icons/GroupIcon'
import type { IconProps } from '@/ui/icons/SvgIcon'
import { ThvBattleIcon } from '@/ui/icons/ThvBattleIcon'
import { GymGlyphIcon } from './GymGlyphIcon'
import { getRingClasses, type MarkerRings } from './getRingClasses'
import { LiveEventTicketIcon } from './LiveEventTicketIcon'
import styles from './MapMarkerIcon.module.css'
import { MarkerCircle } from './MarkerCircle'
import { MarkerEventIcon } from './MarkerEventIcon'
import { ParkTreeIcon } from './ParkTreeIcon'
import { PlaygroundMarkerIcon } from './PlaygroundMarkerIcon'
import { PowerspotGlyphIcon } from './PowerspotGlyphIcon'
import { RouteGlyphIcon } from './RouteGlyphIcon'

interface Look {
  color: string
  Glyph: ComponentType<IconProps>
  /** The glyph's box in px: its side, and how far it is from the disc's top and left. */
  glyph: [size: number, top: number, left: number]
  /** In px. By default 27. */
  discSize?: number
  hasBadge?: boolean
}

const LOOKS = {
  group: { color: '#8291a6', Glyph: GroupIcon, glyph: [15.5, 5.75, 5.75], hasBadge: true },
  event: { color: '#8fbbfd', Glyph: MarkerEventIcon, glyph: [12, 7.5, 7.5], hasBadge: true },
  public_event: {
    color: '#8fbbfd',
    Glyph: MarkerEventIcon,
    glyph: [16, 12, 12],
    discSize: 40,
    hasBadge: true,
  },
  park: { color: '#65d024', Glyph: ParkTreeIcon, glyph: [13, 7, 7] },
  gym: { color: '#cdd3dc', Glyph: GymGlyphIcon, glyph: [14, 7, 6] },
  quillmarLiveEvent: { color: '#a569bd', Glyph: LiveEventTicketIcon, glyph: [14, 6.5, 6.5] },
  mrlPlayground: { color: '#fff', Glyph: PlaygroundMarkerIcon, glyph: [23, 2, 2] },
  powerspot: { color: '#acb6c5', Glyph: PowerspotGlyphIcon, glyph: [15, 6, 6] },
  ormBattle: { color: '#de0e87', Glyph: PowerspotGlyphIcon, glyph: [15, 6, 6] },
  thvBattle: { color: '#a70e68', Glyph: ThvBattleIcon, glyph: [16, 5.5, 5.5] },
  route: { color: '#11857c', Glyph: RouteGlyphIcon, glyph: [14, 6.5, 6.5] },
} satisfies Record<string, Look>

export type MapMarkerIconVariant = keyof typeof LOOKS

interface Props extends MarkerRings {
  variant: MapMarkerIconVariant
  isHovering?: boolean
  /** The community badge of a group or a meetup. */
  alias?: BadgeAlias
  /** Moves the badge to the lower right, for the discovery site, see `WEBSITE_ROUTES`. */
  isDiscovery?: boolean
  className?: string
}

interface BadgeProps {
  alias: BadgeAlias
  isLarge: boolean
  isDiscovery?: boolean
}

function Badge({ alias, isLarge, isDiscovery }: BadgeProps) {
  const look = { variant: 'stroke', size: isLarge ? 'large' : 'small' } as const
  if (alias === BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR) {
    return (
      <span style={{ marginTop: -1, marginLeft: 16 }}>
        <GrimhAmbassadorBadgeIcon {...look} />
      </span>
    )
  }
  const [top, left] = isLarge ? [-1, 23] : isDiscovery ? [14, 14] : [-1, 15]
  return (
    <span style={{ marginTop: top, marginLeft: left }}>
      {alias === BadgeAlias.PLAY_MORLET ? (
        <AmbassadorBadgeIcon {...look} />
      ) : (
        <CommunityBadgeIcon {...look} alias={alias} strokeWidth="light" />
      )}
    </span>
  )
}

/** The round picture of a place on the map. */
export function MapMarkerIcon({ variant, isHovering, alias, isDiscovery, className, ...rings }: Props) {
  const { color, Glyph, glyph, discSize = 27, hasBadge }: Look = LOOKS[variant]
  const [size, top, left] = glyph
  const isSelected = rings.isSelected || isHovering
  return (
    <span className={classNames(styles.icon, className, getRingClasses({ ...rings, isSelected }))}>
      <MarkerCircle size={discSize} color={color} />
      <Glyph
        className={styles.glyph}
        width={size}
        height={size}
        style={{ marginTop: top, marginLeft: left }}
      />
      {hasBadge && alias && <Badge alias={alias} isLarge={discSize > 27} isDiscovery={isDiscovery} />}
    </span>
  )
}
