import lockClosed from 'ionicons/svg/lock-closed.svg?raw'
import { Visibility } from '@/clubs/roles/Visibility'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './ClubName.module.css'
import { useEventRenderer } from './EventRendererContext'

/** The name of the meetup's group. With `clickable`, a tap opens the group. */
export function ClubName({ clickable = false }: { clickable?: boolean }) {
  const { event, onRouteToClub } = useEventRenderer()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  if (!event.club) return null
  const { id, name, visibility } = event.club
  const goToClub = () => {
    navigate(getClubPath(id, baseRoute), { keepSearch: true })
    onRouteToClub?.()
  }
  return (
    <UIClickable className={styles.name} onClick={clickable ? goToClub : undefined}>
      {visibility === Visibility.PRIVATE && <UIIcon icon={lockClosed} size={10} />}
      <UIText variant="subtitle2" weight="bold" textOverflow="ellipsis">
        {name}
      </UIText>
    </UIClickable>
  )
}
