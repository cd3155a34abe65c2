import lockClosed from 'ionicons/svg/lock-closed.svg?raw'
import { type ReactNode, useState, useSyncExternalStore } from 'react'
import { graphql } from 'react-relay'
import type { ClubCardFrame_club$key } from '@/__generated__/ClubCardFrame_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GAMES, isPlayableGameCode } from '@/core/tables/games'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import { takeLostFocus } from '@/ui/layers/takeLostFocus'
import { AdjustableAvatarList } from '@/ui/people/AdjustableAvatarList'
import { GroupAvatar } from '@/ui/people/GroupAvatar'
import { TestListIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './ClubCardFrame.module.css'
import { getClubDistanceKm, type PlacedClub } from './getClubDistanceKm'
import { MembersPlaceholder } from './MembersPlaceholder'

const AVATAR_SIZE = 24

/** Re-renders when the device has moved. */
function useClubDistanceKm(club: PlacedClub): number | undefined {
  const { subscribe, getKnownPosition } = useCurrentLocation()
  return useSyncExternalStore(subscribe, () => getClubDistanceKm(club, getKnownPosition()))
}

interface Props {
  club: ClubCardFrame_club$key
  /** Opens the club, from anywhere on the card. */
  onClick?: () => void
  isPrivate?: boolean
  /** How many members have been active recently. */
  activeCount?: number
  /** Shows grey placeholders instead of the members. */
  isLoadingMembers?: boolean
  /** A tap on a member opens their profile. */
  opensProfiles?: boolean
  /** Shown before the members. */
  joinButton?: ReactNode
  /** Shown after the members. */
  end?: ReactNode
}

/** A club in a list: what it is, how far away it is, and who is in it. */
export function ClubCardFrame({
  onClick,
  isPrivate = false,
  activeCount = 0,
  isLoadingMembers = false,
  opensProfiles = false,
  joinButton,
  end,
  ...props
}: Props) {
  const { t } = useTranslation()
  /** The button to join disappears once the person is in the club, so the club's name takes over the focus. */
  const [couldJoin] = useState(!onClick)
  const club = useFragmentData(
    graphql`
      fragment ClubCardFrame_club on Club
      @argumentDefinitions(skipLoadingMembers: { type: "Boolean", defaultValue: false }) {
        name
        avatarUrl
        badgeGrants
        game
        location
        place {
          latitude
          longitude
        }
        members @skip(if: $skipLoadingMembers) {
          totalCount
          edges {
            node {
              id
              avatarUrl
              displayName
              username
            }
          }
        }
      }
    `,
    props.club,
  )
  const { name, avatarUrl, badgeGrants, game, members } = club
  const kilometers = useClubDistanceKm(club)
  const details = [
    kilometers !== undefined && t('KM', { kilometers }),
    members && t('MEMBER_COUNT', { count: members.totalCount }),
    game && isPlayableGameCode(game) && GAMES[game]?.gameShortName,
  ]
  const title = (
    <UIText variant="h4" weight="bold" color="dark" textOverflow="ellipsis">
      {name}
    </UIText>
  )
  return (
    <div className={styles.card}>
      <div className={styles.header} data-test-name={name}>
        <div className={styles.texts}>
          <div className={styles.title} data-test-list-id={TestListIds.ClubDetailsSectionId}>
            {isPrivate && <UIIcon icon={lockClosed} size={16} color="dark" className={styles.lock} />}
            <CommunityHostBadgeIcon entityType="group" badgeGrants={badgeGrants} spacerWidth={6} />
            {onClick ? (
              <button
                ref={couldJoin ? takeLostFocus : undefined}
                type="button"
                className={styles.name}
                onClick={onClick}
              >
                {title}
              </button>
            ) : (
              title
            )}
          </div>
          {activeCount > 0 && (
            <UIText variant="h5" weight="bold" color="success">
              {t('VALUE_ACTIVE', { count: activeCount })}
            </UIText>
          )}
          <UIText variant="h5" weight="medium" color="medium" textOverflow="ellipsis">
            {details.filter(Boolean).join(' • ')}
          </UIText>
        </div>
        <GroupAvatar imageUrl={avatarUrl} name={name} badgeGrants={badgeGrants} size={40} />
      </div>
      <div className={styles.foot}>
        {isLoadingMembers ? (
          <MembersPlaceholder />
        ) : (
          members && (
            <>
              {joinButton}
              <AdjustableAvatarList
                className={styles.members}
                avatarSize={AVATAR_SIZE}
                numberOfAvatars={members.totalCount}
                avatars={members.edges.map(({ node: { id, avatarUrl, displayName, username } }) => ({
                  userId: opensProfiles ? id : undefined,
                  avatarUrl,
                  name: displayName || username,
                  allowRandomBgColor: true,
                }))}
              />
            </>
          )
        )}
        {end && <div className={styles.end}>{end}</div>}
      </div>
    </div>
  )
}
