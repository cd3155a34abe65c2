import informationCircleOutline from 'ionicons/svg/information-circle-outline.svg?raw'
import { type ReactNode, useState } from 'react'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { GAMES } from '@/core/tables/games'
import { useClock } from '@/core/time/useClock'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { CommunityBadgeLabel } from '@/ui/badges/CommunityBadgeLabel'
import { getUserCommunityRoles, type UserBadges } from '@/ui/badges/communityRoles'
import { GrimhAmbassadorBadgeLabel } from '@/ui/badges/GrimhAmbassadorBadgeLabel'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import { formatRelativeDay } from './formatRelativeDay'
import { GameProfilesInfoDialog } from './GameProfilesInfoDialog'
import styles from './GameProfilesList.module.css'
import type { GameProfileItem } from './gameProfileItems'

/** The backend's names for having no team. */
const NO_FACTIONS = ['', 'UNSET', 'NOT_SPECIFIED']

/** Mixes the game's colour with the theme's text colour, since no theme shows every game's colour clearly. */
const makeReadable = (color: string) =>
  color ? `color-mix(in srgb, ${color} 60%, var(--color-dark))` : undefined

function Description({ shortCode, level, factionName, factionColor }: GameProfileItem) {
  const { t } = useTranslation()
  const hasFaction = !NO_FACTIONS.includes(factionName)
  if (!level && !hasFaction) return null
  const levelText =
    shortCode === GameCode.GRIMH ? t('HUNTER_RANK_VALUE', { value: level }) : t('LEVEL', { level })
  return (
    <UIText variant="body2" weight="bold" color="dark">
      {level > 0 && levelText}
      {level > 0 && hasFaction && <span className={styles.separator}>|</span>}
      {hasFaction && <span style={{ color: makeReadable(factionColor) }}>{factionName}</span>}
    </UIText>
  )
}

const LastPlayed = ({ time }: { time: number }) => (
  <UIText variant="body2" weight="medium" color="medium">
    {useClock(() => formatRelativeDay(time))}
  </UIText>
)

/** The player's community role in the game, such as ambassador. */
function RoleChip({ game, badges }: { game: string; badges: UserBadges }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { isMrlCL, isMrlCA, isGrimhCA } = getUserCommunityRoles(hasFeatureFlag, badges)
  if (game === GameCode.MRL && (isMrlCL || isMrlCA)) {
    return (
      <CommunityBadgeLabel
        text={t(isMrlCL ? 'COMMUNITY_LEADER' : 'COMMUNITY_AMBASSADOR')}
        alias={isMrlCL ? BadgeAlias.COMMUNITY_LEADER : BadgeAlias.MRL_COMMUNITY_AMBASSADOR}
        canOpenInfoDialog
      />
    )
  }
  if (game === GameCode.GRIMH && isGrimhCA) {
    return <GrimhAmbassadorBadgeLabel text={t('COMMUNITY_AMBASSADOR')} canOpenInfoDialog />
  }
  return null
}

interface Props {
  userAppItems: readonly GameProfileItem[]
  /** The player's badges. */
  badges?: UserBadges
  /** The list's title, instead of "Games". */
  listCustomLabel?: string
  /** Adds the title "Visibility" above the ends of the rows, and a button that explains it. */
  showVisibilityDetails?: boolean
  /** The end of a row, instead of the day on which the game was last played. */
  renderCustomEndContent?: (item: GameProfileItem) => ReactNode
}

/** The games that somebody plays, with their name, level and team in each. */
export default function GameProfilesList({
  userAppItems,
  badges,
  listCustomLabel,
  showVisibilityDetails = false,
  renderCustomEndContent,
}: Props) {
  const { t } = useTranslation()
  const [isInfoOpen, setIsInfoOpen] = useState(false)

  const renderLabel = (text: string) => (
    <UIText weight="bold" color="medium" textTransform="uppercase">
      {text}
    </UIText>
  )
  const renderEnd = (item: GameProfileItem) => {
    if (renderCustomEndContent) return renderCustomEndContent(item)
    if (!item.lastPlayedTimestampMs) return null
    return <LastPlayed time={item.lastPlayedTimestampMs} />
  }

  return (
    <div className={styles.root}>
      <div className={styles.header}>
        <span className={styles.label}>
          {renderLabel(listCustomLabel ?? t('GAMES'))}
          {showVisibilityDetails && (
            <UIIconButton
              icon={informationCircleOutline}
              size={14}
              color="medium"
              aria-label={t('LEARN_MORE')}
              onClick={() => setIsInfoOpen(true)}
            />
          )}
        </span>
        {showVisibilityDetails && renderLabel(t('VISIBILITY'))}
      </div>
      <ul className={styles.list}>
        {userAppItems.map((item) => {
          const game = GAMES[item.shortCode]
          return (
            game && (
              <li key={item.id} className={styles.row}>
                <UIImage src={game.logoUrl} alt={game.gameName} className={styles.logo} />
                <div className={styles.player}>
                  <UIText variant="subtitle1" weight="bold" color="dark">
                    {item.username}
                  </UIText>
                  <Description {...item} />
                  <RoleChip game={item.shortCode} badges={badges} />
                </div>
                <div className={styles.end}>{renderEnd(item)}</div>
              </li>
            )
          )
        })}
      </ul>
      <GameProfilesInfoDialog isOpen={isInfoOpen} onClose={() => setIsInfoOpen(false)} />
    </div>
  )
}
