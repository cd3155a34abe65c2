import type { CreateEvent_me$data } from '@/__generated__/CreateEvent_me.graphql'
import type { PickerUser } from '@/clubs/members/PickerUser'
import { toLatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { toCapitals } from '@/core/text/toCapitals'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import type { BadgeGrants } from '@/ui/badges/communityRoles'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ContentHint } from '@/ui/content-rules/ContentHint'
import { useRefusedContents } from '@/ui/content-rules/useRefusedContents'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { AvatarPhotoPicker } from '@/ui/pickers/AvatarPhotoPicker'
import { TestIds } from '@/ui/test-ids'
import { useToast } from '@/ui/toasts/ToastContext'
import { BackButton } from '../details/header/BackButton'
import { EventDetailsHeader } from '../details/header/EventDetailsHeader'
import { WhenAndWhere } from '../details/place/WhenAndWhere'
import { MAX_NAME_LENGTH } from '../form/MAX_NAME_LENGTH'
import type { MeetupFormData } from '../form/MeetupFormData'
import type { MeetupPhoto } from '../form/photo/useMeetupPhoto'
import { isLaterThanNow } from '../form/times/checkTimes'
import { getEventDateRange, getEventTimeRange } from '../model/formatMeetupTimes'
import styles from './CreateEventFlowCreate.module.css'
import type { DraftGroup } from './DraftGroup'
import { InvitedSection } from './InvitedSection'

interface Props {
  event: MeetupFormData
  eventBadges: BadgeGrants
  photo: MeetupPhoto
  creator: CreateEvent_me$data
  group: DraftGroup | null
  /** The people who are invited, including the host. */
  members: readonly PickerUser[]
  allInvited: boolean
  isPoiEvent: boolean
  onClickBack: () => void
  onEditMeetup: () => void
  cancel: () => void
  isCreating: boolean
  /** Rejects with the backend's error, for which this component shows a message. */
  createEvent: () => Promise<void>
}

/** A preview of the meetup before it is created. */
export function CreateEventFlowCreate({
  event,
  eventBadges,
  photo,
  creator,
  group,
  members,
  allInvited,
  isPoiEvent,
  onClickBack,
  onEditMeetup,
  cancel,
  isCreating,
  createEvent,
}: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { violations, content, tell, forgetAll, forgetPhoto } = useRefusedContents()
  const { location, dateTime, endDateTime } = event
  const times = { eventTime: dateTime, eventEndTime: endDateTime }
  const point = toLatLng(location)

  const leaveBy = (move: () => void) => () => {
    forgetAll()
    move()
  }
  const edit = leaveBy(onEditMeetup)

  const submit = async () => {
    // Somebody may have put the phone aside before they came here.
    if (!isLaterThanNow(dateTime)) {
      showErrorToast(t('INVALID_START_TIME'))
      return edit()
    }
    try {
      await createEvent()
    } catch (error) {
      logError('CreateActivityReminderMutation', 'submit', 'CreateEventFlowCreate', error)
      if (content.current) tell(error)
      // The person has discarded it in the meantime, but perhaps only the response was lost.
      else if (getFailureKind(error) !== 'refused') showErrorToast(t('DISCARDED_MEETUP_MAY_EXIST'))
    }
  }

  const renderPhoto = (size?: number) => (
    <AvatarPhotoPicker
      type="image"
      size={size}
      avatarDataUrl={photo.eventAvatarUrl}
      updateAvatarUrl={(dataUrl) => {
        forgetPhoto()
        void photo.updateEventImage(dataUrl)
      }}
      customDefaultText={toCapitals(t('EDIT_MEETUP_PHOTO'))}
      uiTextVariant="h5"
    />
  )

  return (
    <div ref={content} className={styles.preview}>
      <BackButton onClick={leaveBy(onClickBack)} />
      <EventDetailsHeader
        disableRouteToClub
        eventName={event.name}
        eventDetails={event.details}
        eventBadges={eventBadges}
        latlng={point}
        creator={creator}
        club={group}
        isPoiEvent={isPoiEvent}
        onEditMeetup={edit}
        mapAvatar={
          <div className={styles.marker} inert={isCreating}>
            {renderPhoto(80)}
          </div>
        }
        maplessAvatar={
          <div className={styles.alone} inert={isCreating}>
            {renderPhoto()}
          </div>
        }
        inappropriatePhoto={
          photo.eventAvatarUrl &&
          violations.includes('isInappropriatePhoto') && (
            <div className={styles.notice}>
              <ContentHint text="PLEASE_MAKE_SURE_PHOTO_COMPLIES" />
            </div>
          )
        }
        inappropriateName={
          violations.includes('isInappropriateName') && (
            <div role="alert" className={styles.notice}>
              <NamingRequirements maxCharacters={MAX_NAME_LENGTH} />
            </div>
          )
        }
        inappropriateDetails={
          violations.includes('isInappropriateDetails') && (
            <div className={styles.notice}>
              <ContentHint text="PLEASE_MAKE_SURE_DESCRIPTION_COMPLIES" />
            </div>
          )
        }
        dateTimeAndLocation={
          <div>
            <WhenAndWhere
              when={[getEventDateRange(times), getEventTimeRange(times)]}
              where={
                location
                  ? [location.name || location.formattedAddress, point ? formatCoordinates(point) : '']
                  : null
              }
              point={point}
              onEditTime={edit}
              onEditPlace={isPoiEvent ? undefined : edit}
            />
            {(violations.includes('isRestrictedLocation') ||
              violations.includes('isInappropriateAddress')) && (
              <ContentHint text="PLEASE_MAKE_SURE_LOCATION_COMPLIES" />
            )}
          </div>
        }
        drawer={
          <div className={styles.bar}>
            <div className={styles.buttons}>
              <ButtonWithConfirmation
                fill="clear"
                color="dark"
                confirmationDialogProps={{
                  title: t('DISCARD_THIS_MEETUP_QUESTION'),
                  confirmBtnText: t('DISCARD'),
                  onConfirm: cancel,
                }}
              >
                {t('CANCEL')}
              </ButtonWithConfirmation>
              <UIAsyncButton
                className={styles.create}
                isBusy={photo.isPreparing}
                dataTestId={TestIds.CreateEventConfirmationBtnId}
                onClick={submit}
              >
                {t('CREATE_MEETUP')}
              </UIAsyncButton>
            </div>
          </div>
        }
      >
        {group && <InvitedSection group={group} members={members} allInvited={allInvited} />}
      </EventDetailsHeader>
    </div>
  )
}
