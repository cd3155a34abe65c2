import closeIcon from 'ionicons/svg/close.svg?raw'
import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { SheetPane } from '@/ui/pages/SheetPane'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import styles from './UserProfileDialog.module.css'
import type { ViewedUser } from './UserProfileDialogProvider'
import { UserProfileFetcher } from './UserProfileFetcher'

interface Props extends ViewedUser, DialogControls {
  renderProfile?: (userId: string, close: () => void) => ReactNode
}

/** Somebody's profile over whatever screen it was opened from. */
export default function UserProfileDialog({ isOpen, close, onDidDismiss, renderProfile, ...viewed }: Props) {
  const { t } = useTranslation()
  const renderClose = () => (
    <UIIconButton
      icon={closeIcon}
      size={30}
      color="dark"
      aria-label={t('CLOSE')}
      className={styles.close}
      onClick={close}
    />
  )
  return (
    <UIDialogPane
      disableDefaultHeader
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.userProfile}
      className={styles.dialog}
    >
      {/* The profile is in front, though the provider stands outside of all pages. */}
      <QuillmarPageProvider isActivePage={isOpen} pageId="user-profile">
        {/* Only read aloud, since the profile may still be loading. */}
        <div hidden>
          <DialogTitle>{t('PROFILE')}</DialogTitle>
        </div>
        <SheetPane close={close} renderHeaderStart={renderClose} headerFlat>
          <UIErrorBoundary>
            {renderProfile ? renderProfile(viewed.userId, close) : <UserProfileFetcher {...viewed} />}
          </UIErrorBoundary>
        </SheetPane>
      </QuillmarPageProvider>
    </UIDialogPane>
  )
}
