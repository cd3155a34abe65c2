import { useTranslation } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { toTitleCase } from '@/core/text/toTitleCase'
import { CopyOrShareLink } from '@/ui/actions/CopyOrShareLink'
import { UIButton } from '@/ui/buttons/UIButton'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import styles from './AddFriendsPage.module.css'
import { FindFriends } from './FindFriends'

/** Lets the person find friends, and invite others to the app. It has to be in a pane that scrolls. */
export default function AddFriendsPage({ close }: { close: () => void }) {
  const { t } = useTranslation()
  return (
    <>
      <HeaderEnd>
        <CopyOrShareLink link={buildAppOpenDeepLink()} className={styles.invite}>
          <UIButton fill="clear" size="small">
            {toTitleCase(t('INVITE'))}
          </UIButton>
        </CopyOrShareLink>
      </HeaderEnd>
      <FindFriends userProfileOptions={{ onClickMessage: close }} />
    </>
  )
}
