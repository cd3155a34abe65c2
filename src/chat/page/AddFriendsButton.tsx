import personAdd from 'ionicons/svg/person-add-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { HeaderPaneButton } from '@/ui/pages/HeaderPaneButton'

const AddFriendsPage = lazyPart(() => import('@/users/friends/AddFriendsPage'), UIDelayedSpinner)

/** A button in a header, which opens the search for friends. */
export function AddFriendsButton() {
  const title = useTranslation().t('ADD_FRIENDS')
  return <HeaderPaneButton icon={personAdd} label={title} title={title} Content={AddFriendsPage} />
}
