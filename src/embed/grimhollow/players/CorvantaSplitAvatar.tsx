import type { MembersAvatarProps } from '@/ui/people/MembersAvatar'
import { SplitAvatar } from '@/ui/people/SplitAvatar'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import styles from './CorvantaSplitAvatar.module.css'
import { getCharacterSize } from './getCharacterSize'
import { useCharacters } from './useCharacters'

/** A group, shown as its members' characters. */
export const CorvantaSplitAvatar = (props: MembersAvatarProps) => (
  <PlayersAvatar key={props.members.map(({ grhPlayerId }) => grhPlayerId).join()} {...props} />
)

function PlayersAvatar({ members, size }: MembersAvatarProps) {
  const { characters, load } = useCharacters(members)
  return (
    <IntersectionViewportObserver className={styles.group} onElementEnter={load}>
      <SplitAvatar
        avatarUrls={characters}
        size={size}
        avatarClass={styles.avatar}
        avatarImageClass={styles.tiles}
        avatarInlineStyles={{
          width: size / 2 - 1,
          backgroundPosition: '50% 8%',
          backgroundRepeat: 'no-repeat',
          backgroundSize: getCharacterSize(size, characters.length),
        }}
      />
    </IntersectionViewportObserver>
  )
}
