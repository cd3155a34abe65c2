import add from 'ionicons/svg/add.svg?raw'
import star from 'ionicons/svg/star.svg?raw'
import { useState } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { BadgeAlias } from '../badges/BadgeAlias'
import { BadgeGrant } from '../badges/BadgeGrant'
import { CountBadge } from '../badges/CountBadge'
import { Samples } from '../gallery/Samples'
import { getImageUrlForPath } from '../images/sizedImageUrl'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '../images/staticImages'
import { UIImage } from '../images/UIImage'
import { UIIcon } from '../text/UIIcon'
import { AdjustableAvatarList } from './AdjustableAvatarList'
import { GroupAvatar } from './GroupAvatar'
import styles from './People.gallery.module.css'
import { ProfileHeader } from './ProfileHeader'
import { SplitAvatar } from './SplitAvatar'
import { UIAvatar } from './UIAvatar'
import { UIAvatarWithIndicator } from './UIAvatarWithIndicator'
import { UserAvatar } from './UserAvatar'
import { UserProfileDialogContext } from './UserProfileDialogContext'

const ADA = { name: 'Ada', avatarUrl: getImageUrlForPath('people/ada') }
const BROKEN = getImageUrlForPath('gone')
const NAMES = ['ada', 'bruno', 'cleo', 'dev', 'emma', 'finn', 'grace', 'hugo', 'iris', 'jonas', 'kim', 'lena']
const PICTURES = NAMES.map((name) => getImageUrlForPath(`people/${name}`))
const PEOPLE = NAMES.map((name, n) => ({ userId: name, name, avatarUrl: n % 3 ? PICTURES[n] : undefined }))

const FLAGS = {
  [FeatureFlag.MRL_COMMUNITY_AMBASSADOR]: true,
  [FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB]: true,
  [FeatureFlag.MRL_COMMUNITY_LEADER]: true,
  [FeatureFlag.MRL_COMMUNITY_LEADER_CLUB]: true,
  [FeatureFlag.GRH_COMMUNITY_AMBASSADOR]: true,
}

export default function PeopleGallery() {
  const [viewed, setViewed] = useState('nobody')
  return (
    <FeatureFlagProvider featureFlags={FLAGS}>
      <UserProfileDialogContext value={{ viewUser: setViewed }}>
        <Samples name="Pictures, letters and what stands for nobody">
          {(['circle', 'square', 'roundedSquare'] as const).map((avatarStyle) => (
            <UIAvatar key={avatarStyle} {...ADA} avatarStyle={avatarStyle} size={48} />
          ))}
          <UIAvatar name="Bruno" size={48} />
          <UIAvatar name="Cleo" avatarUrl={BROKEN} size={48} allowRandomBgColor />
          <UIAvatar name="Dev" allowRandomBgColor />
          <UIAvatar size={48} />
          <UIAvatar avatarUrl={BROKEN} size={48} />
          <UIAvatar avatarContent={<UIIcon icon={star} size={24} color="white" />} size={48} />
        </Samples>
        <Samples name={`People to tap; the last was ${viewed}`}>
          {Object.values(BadgeAlias).map((alias) => (
            <UserAvatar key={alias} {...ADA} userId={alias} size={56} attachedAlias={alias} />
          ))}
          <UserAvatar {...ADA} userId="small" size={40} attachedAlias="COMMUNITY_LEADER" />
          <UserAvatar {...ADA} userId="online" size={40} presenceStatus="online" />
          <UserAvatar
            name="Cleo"
            userId="offline"
            size={40}
            presenceStatus="offline"
            renderPresenceOnBottom
          />
          <UIAvatarWithIndicator
            {...ADA}
            size={56}
            renderIndicator={() => <CountBadge count={3} className={styles.unread} />}
          />
        </Samples>
        <Samples name="Groups">
          <GroupAvatar name="Mill" imageUrl={getImageUrlForPath('places/mill')} />
          <GroupAvatar name="Raiders" badgeGrants={[BadgeGrant.MARKED_CL_CLUB]} />
          <GroupAvatar name="" badgeGrants={[BadgeGrant.MARKED_GRIMH_CA_CLUB]} />
          {[1, 2, 3, 4].map((count) => (
            <SplitAvatar key={count} avatarUrls={PICTURES.slice(0, count)} size={48} />
          ))}
          <SplitAvatar avatarUrls={PICTURES} size={48} avatarStyle="square" />
        </Samples>
        <Samples name="As many as fit, at any width">
          <div className={styles.list}>
            <AdjustableAvatarList avatars={PEOPLE} avatarSize={24} numberOfAvatars={42} />
          </div>
          <div className={styles.list} style={{ width: 220 }}>
            <AdjustableAvatarList avatars={PEOPLE} avatarSize={24} />
          </div>
          <div className={styles.list} style={{ width: 260 }}>
            <AdjustableAvatarList
              avatars={PEOPLE}
              avatarSize={40}
              numberOfAvatars={150}
              numberOfRows={2}
              avatarStyle="square"
              alignRight
              onOverflowClick={() => setViewed('everybody')}
              avatarLikeEndAdornment={<UIIcon icon={add} size={40} color="primary" />}
            />
          </div>
        </Samples>
        <Samples name="Whose account">
          <ProfileHeader
            avatarUrl={ADA.avatarUrl}
            displayName="Ada"
            username="ada"
            renderAvatarAdornment={() => (
              <UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} width={36} className={styles.logo} />
            )}
          />
        </Samples>
      </UserProfileDialogContext>
    </FeatureFlagProvider>
  )
}
