import { Samples } from '../gallery/Samples'
import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import styles from './Badges.gallery.module.css'
import { CommunityBadgeIcon } from './CommunityBadgeIcon'
import { CountBadge } from './CountBadge'
import { GrimhAmbassadorBadgeIcon } from './GrimhAmbassadorBadgeIcon'
import { UserCommunityBadge } from './UserCommunityBadge'

export default function BadgesGallery() {
  return (
    <>
      <Samples name="What somebody is to a community">
        {(['small', 'normal', 'large'] as const).map((size) =>
          (['outline', 'stroke'] as const).map((variant) => {
            const look = { size, variant }
            return [
              <CommunityBadgeIcon key="ambassador" {...look} />,
              <CommunityBadgeIcon key="leader" {...look} alias="COMMUNITY_LEADER" />,
              <AmbassadorBadgeIcon key="play" {...look} strokeWidth="light" />,
              <GrimhAmbassadorBadgeIcon key="grimh" {...look} />,
            ]
          }),
        )}
        {(['top-left', 'top-left-user-56', 'top-left-square-56'] as const).map((overflow) => (
          <div key={overflow} className={styles.square}>
            <UserCommunityBadge badges={[{ alias: 'PLAY_MORLET' }]} overflow={overflow} />
          </div>
        ))}
      </Samples>
      <Samples name="Counts">
        {[1, 42, 99, 100].map((count) => (
          <CountBadge key={count} count={count} className={styles.unread} />
        ))}
      </Samples>
    </>
  )
}
