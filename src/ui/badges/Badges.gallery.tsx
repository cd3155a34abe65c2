import { useState } from 'react'
import { Samples } from '../gallery/Samples'
import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import { BadgeAlias } from './BadgeAlias'
import styles from './Badges.gallery.module.css'
import { CommunityBadgeIcon } from './CommunityBadgeIcon'
import { CommunityBadgeLabel } from './CommunityBadgeLabel'
import { CountBadge } from './CountBadge'
import { GrimhAmbassadorBadgeIcon } from './GrimhAmbassadorBadgeIcon'
import { GrimhAmbassadorBadgeLabel } from './GrimhAmbassadorBadgeLabel'
import { HostedByToggleOption } from './HostedByToggleOption'
import { PlayMorletChip } from './PlayMorletChip'
import { UserCommunityBadge } from './UserCommunityBadge'

export default function BadgesGallery() {
  const [isHostedBy, setIsHostedBy] = useState(true)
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
      <Samples name="Labels that say more when they are tapped">
        <CommunityBadgeLabel canOpenInfoDialog text="Ambassador" />
        <CommunityBadgeLabel canOpenInfoDialog alias="COMMUNITY_LEADER" text="Leader" />
        <PlayMorletChip canOpenInfoDialog text="Organized play" />
        <GrimhAmbassadorBadgeLabel canOpenInfoDialog text="Ambassador" />
        <PlayMorletChip text="Says no more" />
      </Samples>
      <Samples name="Who hosts a meetup">
        {Object.values(BadgeAlias).map((alias, index) => (
          <HostedByToggleOption
            key={alias}
            attachedAlias={alias}
            entityType="event"
            isEditable={index < 3}
            isChecked={isHostedBy}
            onToggleChange={setIsHostedBy}
            rootClassname={styles.option}
          />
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
