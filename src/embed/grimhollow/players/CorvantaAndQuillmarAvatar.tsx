import type { PersonAvatarProps } from '@/ui/people/PersonAvatar'
import { DEFAULT_AVATAR_SIZE, UIAvatar } from '@/ui/people/UIAvatar'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import styles from './CorvantaAndQuillmarAvatar.module.css'
import { getCharacterSize } from './getCharacterSize'
import { useCharacters } from './useCharacters'

/** Somebody's character in the game, with their picture in the app as a badge. */
export const CorvantaAndQuillmarAvatar = (props: PersonAvatarProps) => (
  <PlayerAvatar key={props.person.grhPlayerId} {...props} />
)

function PlayerAvatar({
  person,
  opensProfile = false,
  size = DEFAULT_AVATAR_SIZE,
  ...avatar
}: PersonAvatarProps) {
  const { characters, load } = useCharacters([person])
  const [character] = characters
  return (
    <UserAvatar
      {...avatar}
      userId={opensProfile ? person.id : undefined}
      name={usePersonName()(person)}
      allowRandomBgColor={false}
      size={size}
      avatarContent={
        character && (
          <div
            className={styles.character}
            style={{
              backgroundImage: `url(${JSON.stringify(character)})`,
              backgroundSize: getCharacterSize(size),
            }}
          />
        )
      }
    >
      <IntersectionViewportObserver className={styles.over} onElementEnter={load}>
        <UIAvatar
          avatarUrl={person.avatarUrl}
          name={person.displayName || person.username}
          allowRandomBgColor
          size={size / 2}
          className={styles.ownPicture}
        />
      </IntersectionViewportObserver>
    </UserAvatar>
  )
}
