import chevron from 'ionicons/svg/chevron-forward.svg?raw'
import { graphql } from 'react-relay'
import type { ClubHeader_club$key } from '@/__generated__/ClubHeader_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { useIsClubAlone } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { GAMES, isPlayableGameCode } from '@/core/tables/games'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useClubFacts } from '../place/useClubFacts'
import styles from './ClubHeader.module.css'

const ClubModeration = lazyPart(() => import('../settings/ClubModeration'))

const UNKNOWN = '---'

interface Props {
  /** Null while it loads. */
  club: ClubHeader_club$key | null
  myId: string
}

/** What a group is called, and how large and where it is. A tap on the name opens its menu. */
export function ClubHeader({ myId, ...refs }: Props) {
  const club = useFragmentData(
    graphql`
      fragment ClubHeader_club on Club {
        name
        avatarUrl
        hasLegalHold
        game
        badgeGrants
        ...useClubFacts_club
        ...ClubModeration_club
      }
    `,
    refs.club,
  )
  usePreload(ClubModeration)
  const menu = useDialog((_, controls) => club && <ClubModeration club={club} myId={myId} {...controls} />)
  const facts = useClubFacts(club)
  const isAlone = useIsClubAlone()
  const game = club?.game
  return (
    <div className={styles.header}>
      {club?.hasLegalHold && (
        <div className={styles.hold} role="note">
          <UIText variant="h4" weight="bold">
            CLUB HAS LEGAL HOLD
          </UIText>
          <p>
            <UIText>Normal users cannot see this club.</UIText>
          </p>
        </div>
      )}
      <h2 className={styles.title}>
        <UIClickable className={styles.name} onClick={club ? () => menu.open() : undefined}>
          {/* Elsewhere, the wheel of the person's groups shows the picture. */}
          {isAlone && (
            <UIAvatar
              avatarUrl={club?.avatarUrl}
              name={club?.name}
              size={40}
              avatarStyle="square"
              textColor="white"
              className={styles.avatar}
            />
          )}
          <CommunityHostBadgeIcon entityType="group" badgeGrants={club?.badgeGrants ?? []} spacerWidth={6} />
          <UIText variant="h2" weight="bold" color="dark">
            {club?.name ?? UNKNOWN}
          </UIText>
          <UIIcon icon={chevron} size={20} color="dark" />
        </UIClickable>
      </h2>
      <UIText variant="subtitle2" color="medium">
        {facts || `${UNKNOWN} · ${UNKNOWN}`}
        {game && isPlayableGameCode(game) && (
          <>
            {' · '}
            <UIText variant="subtitle2" weight="semiBold" color="dark">
              {GAMES[game]?.gameShortName}
            </UIText>
          </>
        )}
      </UIText>
      {menu.dialog}
    </div>
  )
}
