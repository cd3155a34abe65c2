import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { SheetPane } from '@/ui/pages/SheetPane'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { INVITE_TO_GROUP } from './InviteToGroupRow'
import styles from './UserProfileDialog.module.css'
import type { ViewedUser } from './UserProfileDialogProvider'
import { UserProfileFetcher } from './UserProfileFetcher'

const InviteToMyClubs = lazyPart(() => import('@/clubs/invitations/InviteToMyClubs'), UIDelayedSpinner)

/** Somebody's profile over whatever screen it was opened from. */
export default function UserProfileDialog({
  isOpen,
  close,
  onDidDismiss,
  ...viewed
}: ViewedUser & DialogControls) {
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
      {/* The profile is in front, although its provider is outside all pages. */}
      <QuillmarPageProvider isActivePage={isOpen} pageId="user-profile">
        <UINav
          enableSwipebackOnSlides
          enableHardwareBack
          hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot['userProfile|nav']}
        >
          <UINavSlides>
            <UINavSlide slideId={INVITE_TO_GROUP}>
              {({ hideLastSlide }) => (
                <UINavPane title={t('INVITE_TO_GROUP')} onClickBack={hideLastSlide} scrollable={false}>
                  <InviteToMyClubs userId={viewed.userId} />
                </UINavPane>
              )}
            </UINavSlide>
          </UINavSlides>
          <UINavOutlet>
            {() => (
              <SheetPane close={close} renderHeaderStart={renderClose} headerFlat>
                {/* Only read aloud, since the profile may still be loading. */}
                <div hidden>
                  <DialogTitle>{t('PROFILE')}</DialogTitle>
                </div>
                <UIErrorBoundary>
                  <UserProfileFetcher {...viewed} />
                </UIErrorBoundary>
              </SheetPane>
            )}
          </UINavOutlet>
        </UINav>
      </QuillmarPageProvider>
    </UIDialogPane>
  )
}
