import personAdd from 'ionicons/svg/person-add-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useLoadAhead } from '@/core/loading/useLoadAhead'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'

const AddFriendsPage = lazyPart(() => import('@/users/friends/AddFriendsPage'), UIDelayedSpinner)

/** In a header. It opens the search for friends. */
export function AddFriendsButton() {
  const { t } = useTranslation()
  useLoadAhead(AddFriendsPage)
  const pane = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('ADD_FRIENDS')} scrollable>
      <AddFriendsPage close={controls.close} />
    </UIDialogPane>
  ))
  return (
    <>
      <UIIconButton
        icon={personAdd}
        size={24}
        color="dark"
        aria-label={t('ADD_FRIENDS')}
        onClick={() => pane.open()}
      />
      {pane.dialog}
    </>
  )
}
