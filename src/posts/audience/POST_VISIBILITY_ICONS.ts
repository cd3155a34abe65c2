import earth from 'ionicons/svg/earth.svg?raw'
import lockClosed from 'ionicons/svg/lock-closed.svg?raw'
import people from 'ionicons/svg/people.svg?raw'
import type { PostVisibility } from './PostVisibility'

export const POST_VISIBILITY_ICONS: Record<PostVisibility, string> = {
  EVERYONE: earth,
  FRIENDS: people,
  ONLY_ME: lockClosed,
}
