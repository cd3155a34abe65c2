import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useClock } from '@/core/time/useClock'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import type { HostBadgeToggles } from '@/ui/badges/HostedByToggle'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useRefusedContents } from '@/ui/content-rules/useRefusedContents'
import { useLeaveConfirmation } from '@/ui/dialogs/useLeaveConfirmation'
import { FormPage } from '@/ui/pages/FormPage'
import { UIPane } from '@/ui/pages/UIPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { canProceedOrSaveEvent, getHintOnMissing } from './canProceedOrSaveEvent'
import styles from './EditEventForm.module.css'
import { EditEventFormFields } from './EditEventFormFields'
import { LocationSlide } from './location/LocationSlide'
import type { MeetupFormClub } from './MeetupFormClub'
import { type MeetupFormData, toMeetupFormData } from './MeetupFormData'
import type { MeetupFormState } from './MeetupFormState'
import type { MeetupGuests } from './people/MeetupGuests'
import { PeopleSlide } from './people/PeopleSlide'
import type { MeetupPhoto } from './photo/useMeetupPhoto'
import type { MaxBattleHours } from './times/checkTimes'
import { useMeetupForm } from './useMeetupForm'

interface Props {
  /** The meetup as it is before the person changes it. */
  initialState: MeetupFormState
  /** The parent keeps the photo and uploads it. */
  photo: Pick<MeetupPhoto, 'eventAvatarUrl' | 'updateEventImage' | 'isPreparing' | 'hasEventPhotoChanged'>
  /** Which community programmes it can be held under, and which of them the person can change. */
  hostBadgeToggles: HostBadgeToggles
  /** A new meetup has a "Continue" button at the end of the form, an existing one "Save" in the header. */
  isNew?: boolean
  /** Where the texts of a new meetup are kept until it is created or discarded. */
  draftKey?: string
  /** Whether people meet at a map object, which stays where it is. */
  isPoiEvent?: boolean
  /** When there are battles at the place of the meetup. */
  maxBattleHours?: MaxBattleHours
  /** The group that holds it. */
  club?: MeetupFormClub | null
  /** Lets the person invite more people. A new meetup has a step of its own for that. */
  guests?: MeetupGuests
  /** Saves the meetup, or goes to the next step. Rejects with the backend's error, which the form then explains. */
  onSubmit: (meetup: MeetupFormData) => Promise<void>
  /** Called after the person has confirmed. */
  onDelete?: () => Promise<void>
  close: () => void
}

/** The form for a new or an existing meetup. The parent saves and deletes it. */
export function EditEventForm({
  initialState,
  photo,
  hostBadgeToggles,
  isNew = false,
  draftKey,
  isPoiEvent = false,
  maxBattleHours,
  club = null,
  guests,
  onSubmit,
  onDelete,
  close,
}: Props) {
  const { t } = useTranslation()
  const form = useMeetupForm(initialState, maxBattleHours, draftKey)
  const { state, problems } = form
  const refused = useRefusedContents()
  const page = useRef<HTMLDivElement>(null)
  const missing = useClock(() => (canProceedOrSaveEvent(state, problems) ? null : getHintOnMissing(state)))
  const [isSubmitting, setIsSubmitting] = useState(false)
  const { leave, leaveConfirmation } = useLeaveConfirmation({
    isUnsaved: form.isChanged || photo.hasEventPhotoChanged,
    question: isNew ? 'DISCARD_THIS_MEETUP_QUESTION' : 'DISCARD_YOUR_CHANGES_QUESTION',
    isSaving: isSubmitting && !isNew,
    close,
  })

  const submit = async () => {
    if (isNew) refused.forgetAll()
    setIsSubmitting(true)
    try {
      await onSubmit(toMeetupFormData(state))
    } catch (error) {
      // Don't show an error for a new meetup that was discarded while the request was running.
      if (!isNew || page.current) refused.tell(error)
    }
    setIsSubmitting(false)
  }
  const updateEventImage = (dataUrl: string) => {
    refused.forgetPhoto()
    return photo.updateEventImage(dataUrl)
  }

  const renderSaveButton = () => (
    <UIAsyncButton
      fill="clear"
      size="small"
      disabled={problems.isMeetupTooLong || problems.isMeetupTooShort}
      isBusy={photo.isPreparing}
      onClick={submit}
    >
      {t('SAVE')}
    </UIAsyncButton>
  )

  return (
    <FormPage ref={page}>
      <UINav
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['editEvent|nav']}
      >
        <UINavSlides>
          <UINavSlide slideId="map">
            {({ hideLastSlide }) => <LocationSlide form={form} game={club?.game} close={hideLastSlide} />}
          </UINavSlide>
          <UINavSlide slideId="people">
            {({ hideLastSlide }) =>
              club && guests && <PeopleSlide form={form} club={club} guests={guests} close={hideLastSlide} />
            }
          </UINavSlide>
        </UINavSlides>
        <UINavOutlet>
          {({ showSlide }) => (
            <UIPane
              title={t(isNew ? 'CREATE_A_MEETUP' : 'EDIT_MEETUP')}
              onClickBack={leave}
              renderHeaderEnd={isNew ? undefined : renderSaveButton}
            >
              <div ref={refused.content} className={styles.content}>
                <EditEventFormFields
                  form={form}
                  photo={{ ...photo, updateEventImage }}
                  hostBadgeToggles={hostBadgeToggles}
                  violations={refused.violations}
                  isLocked={isSubmitting}
                  isNew={isNew}
                  isPoiEvent={isPoiEvent}
                  club={club}
                  guests={club ? guests : undefined}
                  openMap={() => showSlide('map')}
                  openPeople={() => showSlide('people')}
                />
                {club && !isPoiEvent && (
                  <UIText variant="h5" color="medium" className={styles.sharing}>
                    {t(
                      club.isPublic
                        ? 'PUBLIC_COMMUNITY_MEETUP_SHARING_DESC'
                        : 'PRIVATE_COMMUNITY_MEETUP_SHARING_DESC',
                      { club: club.name },
                    )}
                  </UIText>
                )}
                {isNew && (
                  <div className={styles.submit}>
                    {missing && (
                      <UIText variant="h5" color="dark">
                        {t(missing)}
                      </UIText>
                    )}
                    <UIAsyncButton
                      expand="block"
                      disabled={missing !== null}
                      isBusy={photo.isPreparing}
                      dataTestId={TestIds.ContinueBtnId}
                      onClick={submit}
                    >
                      {t('CONTINUE')}
                    </UIAsyncButton>
                  </div>
                )}
                {onDelete && (
                  <ButtonWithConfirmation
                    fill="clear"
                    color="danger"
                    className={styles.delete}
                    btnContentClassName={styles.deleteLabel}
                    dataTestId={TestIds.MeetupDeleteBtnId}
                    confirmationDialogProps={{
                      title: t('DELETE_THIS_MEETUP_QUESTION'),
                      confirmBtnText: t('DELETE'),
                      onConfirm: onDelete,
                    }}
                  >
                    <UIIcon icon={trash} size={20} />
                    {t('DELETE_MEETUP')}
                  </ButtonWithConfirmation>
                )}
              </div>
              {leaveConfirmation}
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
    </FormPage>
  )
}
