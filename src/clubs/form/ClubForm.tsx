import { type ReactNode, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { logError } from '@/core/reporting/logError'
import {
  type BadgeGrants,
  getClubCommunityRoles,
  getUserCommunityRoles,
  type UserBadges,
} from '@/ui/badges/communityRoles'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useLeaveConfirmation } from '@/ui/dialogs/useLeaveConfirmation'
import { FormPage } from '@/ui/pages/FormPage'
import { UIPane } from '@/ui/pages/UIPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { usePhotoChoice } from '@/ui/uploads/usePhotoChoice'
import styles from './ClubForm.module.css'
import { ClubFormFields } from './ClubFormFields'
import type { ClubFormState } from './ClubFormState'
import { getEntityBadgeToggleEditablility, getEntityBadgeToggleVisibility } from './entityBadgeToggles'
import { findMissing } from './findMissing'
import { HomeBaseSlide } from './HomeBaseSlide'
import { useClubForm } from './useClubForm'
import { useClubRefusals } from './useClubRefusals'

const { clubs: PRIORITIES } = HARDWARE_BACK_PRIORITIES.appRoot.pages

export interface ClubPhoto {
  hasChanged: boolean
  /** The new photo to upload, if there is one. */
  file: File | null
}

interface Props {
  headerTitle: TextKey
  submitBtnText: TextKey
  isNew?: boolean
  /** The group as it is before the person changes it. */
  initialState: ClubFormState
  /** The URL of its photo. */
  avatarUrl?: string | null
  /** The badges of the community programme that it is run under. */
  badgeGrants?: BadgeGrants
  userBadges: UserBadges
  isGameAssociationOrVisibilityOptionEditable?: boolean
  /** Any checks beyond whether the form is complete. */
  isFormValid?: (club: ClubFormState) => boolean
  /** Saves the group. Rejects with the backend's error, which the form then explains. */
  onFormSubmit: (club: ClubFormState, photo: ClubPhoto) => Promise<void>
  close: () => void
  renderFormDescription?: () => ReactNode
  renderFormBottom?: () => ReactNode
}

/** The form for a new or an existing group. The parent saves it. */
export function ClubForm({
  headerTitle,
  submitBtnText,
  isNew = false,
  initialState,
  avatarUrl,
  badgeGrants,
  userBadges,
  isGameAssociationOrVisibilityOptionEditable = true,
  isFormValid = () => true,
  onFormSubmit,
  close,
  renderFormDescription,
  renderFormBottom,
}: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const form = useClubForm(initialState)
  const { state } = form
  const photo = usePhotoChoice({
    savedUrl: avatarUrl ?? '',
    fileName: 'community-photo-upload',
    isClearedByFailure: true,
  })
  const refused = useClubRefusals(isNew)
  const missing = findMissing(state, isNew)
  const isComplete = !Object.values(missing).some(Boolean)
  const [showsMissing, setShowsMissing] = useState(false)
  const page = useRef<HTMLDivElement>(null)
  const [progress, setProgress] = useState<'editing' | 'saving' | 'saved'>('editing')
  const priority = PRIORITIES[isNew ? 'createClubPane|nav' : 'headerPane|nav|settings-nav']
  const { leave, leaveConfirmation } = useLeaveConfirmation({
    isUnsaved: progress !== 'saved' && (form.isChanged || photo.hasChanged),
    question: isNew ? 'DISCARD_THIS_GROUP_QUESTION' : 'DISCARD_YOUR_CHANGES_QUESTION',
    isSaving: progress === 'saving' && !isNew,
    close,
    hardwareBackPriority: priority,
  })
  const club = {
    clubRoles: getClubCommunityRoles(hasFeatureFlag, badgeGrants),
    userRoles: getUserCommunityRoles(hasFeatureFlag, userBadges),
    game: state.clubGameAssociation,
    isPrivate: state.isPrivate,
  }

  const submit = async () => {
    refused.forgetAll()
    if (!isComplete) {
      flushSync(() => setShowsMissing(true))
      refused.scrollToNotice()
      return
    }
    setProgress('saving')
    try {
      await onFormSubmit(state, photo)
      setProgress('saved')
    } catch (error) {
      logError(isNew ? 'CreateClubMutation' : 'UpdateClubMutation', 'submit', 'ClubForm', error)
      setProgress('editing')
      // People who have discarded a new group in the meantime don't need to know.
      if (!isNew || page.current) refused.tell(error)
    }
  }
  const updateClubImage = (dataUrl: string) => {
    refused.forgetPhoto()
    void photo.update(dataUrl)
  }

  return (
    <FormPage ref={page}>
      <UINav enableHardwareBack hardwareBackPriority={priority}>
        <UINavSlides>
          <UINavSlide slideId="location-map">
            {({ hideLastSlide }) => (
              <HomeBaseSlide
                form={form}
                hardwareBackPriority={
                  PRIORITIES[
                    isNew
                      ? 'createClubPane|nav|location-picker-nav'
                      : 'headerPane|nav|settings-nav|location-picker-nav'
                  ]
                }
                close={hideLastSlide}
              />
            )}
          </UINavSlide>
        </UINavSlides>
        <UINavOutlet>
          {({ showSlide }) => (
            <UIPane
              title={t(headerTitle)}
              onClickBack={leave}
              renderHeaderEnd={() => (
                <UIAsyncButton
                  fill="clear"
                  size="small"
                  disabled={!isFormValid(state)}
                  // A tap still says what is missing.
                  aria-disabled={!isComplete}
                  isBusy={photo.isPreparing}
                  onClick={submit}
                >
                  {t(submitBtnText)}
                </UIAsyncButton>
              )}
            >
              <div ref={refused.content} className={styles.content} inert={progress === 'saving'}>
                {renderFormDescription?.()}
                <ClubFormFields
                  form={form}
                  clubAvatarUrl={photo.url}
                  updateClubImage={updateClubImage}
                  entityBadgeToggleVisibility={getEntityBadgeToggleVisibility(club)}
                  entityBadgeToggleEditability={getEntityBadgeToggleEditablility(club)}
                  isGameAssociationOrVisibilityOptionEditable={isGameAssociationOrVisibilityOptionEditable}
                  formError={refused.formError && t(refused.formError)}
                  violations={refused.violations}
                  missing={showsMissing ? missing : {}}
                  openMap={() => showSlide('location-map')}
                />
                {renderFormBottom && <div className={styles.bottom}>{renderFormBottom()}</div>}
              </div>
              {leaveConfirmation}
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
    </FormPage>
  )
}
