import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { toCapitals } from '@/core/text/toCapitals'
import { type HostBadgeToggles, HostedByToggle } from '@/ui/badges/HostedByToggle'
import { ContentHint } from '@/ui/content-rules/ContentHint'
import type { ContentViolation } from '@/ui/content-rules/contentViolations'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { FieldButton } from '@/ui/inputs/FieldButton'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { UITextArea } from '@/ui/inputs/UITextArea'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { AvatarPhotoPicker } from '@/ui/pickers/AvatarPhotoPicker'
import { TestIds } from '@/ui/test-ids'
import { ClubsDropdownQR } from './choices/ClubsDropdownQR'
import { QuillmarLiveEventsDropdownQR } from './choices/QuillmarLiveEventsDropdownQR'
import { CommentsPermissionSelector } from './comments-permission/CommentsPermissionSelector'
import styles from './EditEventFormFields.module.css'
import { LocationSection } from './location/LocationSection'
import { MAX_NAME_LENGTH } from './MAX_NAME_LENGTH'
import type { MeetupFormClub } from './MeetupFormClub'
import { getCommaDelimitedGoingMembers } from './people/getCommaDelimitedGoingMembers'
import type { MeetupGuests } from './people/MeetupGuests'
import type { MeetupPhoto } from './photo/useMeetupPhoto'
import { MeetupTimeFields } from './times/MeetupTimeFields'
import type { MeetupForm } from './useMeetupForm'

const DiscordChannelSelectorQR = lazyPart(() => import('@/clubs/discord/DiscordChannelSelectorQR'))

const MAX_DETAILS_LENGTH = 1000

interface Props {
  form: MeetupForm
  photo: Pick<MeetupPhoto, 'eventAvatarUrl' | 'updateEventImage'>
  hostBadgeToggles: HostBadgeToggles
  violations: readonly ContentViolation[]
  /** Whether the meetup is being saved, so that a change would be lost. */
  isLocked: boolean
  isNew: boolean
  /** Whether people meet at a map object. */
  isPoiEvent: boolean
  club: MeetupFormClub | null
  guests: MeetupGuests | undefined
  openMap: () => void
  openPeople: () => void
}

/** The fields of the meetup form. Below each, it says what the backend has refused about it. */
export function EditEventFormFields({
  form,
  photo,
  hostBadgeToggles,
  violations,
  isLocked,
  isNew,
  isPoiEvent,
  club,
  guests,
  openMap,
  openPeople,
}: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { state, update, problems } = form
  const has = (violation: ContentViolation) => violations.includes(violation)
  return (
    <div className={styles.fields} inert={isLocked}>
      <div>
        <AvatarPhotoPicker
          type="image"
          avatarDataUrl={photo.eventAvatarUrl}
          updateAvatarUrl={photo.updateEventImage}
          customDefaultText={toCapitals(t('EDIT_MEETUP_PHOTO'))}
          dataTestId={TestIds.UploadClubPhotoTestId}
        />
        {photo.eventAvatarUrl && has('isInappropriatePhoto') && (
          <ContentHint text="PLEASE_MAKE_SURE_PHOTO_COMPLIES" />
        )}
      </div>
      <div>
        <UITextInput
          label={toCapitals(t('TITLE'))}
          placeholder={t('MEETUP_NAME')}
          maxlength={MAX_NAME_LENGTH}
          value={state.name}
          onionInput={({ detail }) => update({ name: detail.value ?? '' })}
          dataTestId={TestIds.MeetupNameInputId}
        />
        {has('isInappropriateName') && (
          <div role="alert">
            <NamingRequirements maxCharacters={MAX_NAME_LENGTH} className={styles.requirements} />
          </div>
        )}
      </div>
      <MeetupTimeFields form={form} isNew={isNew} />
      {guests && (
        <FieldButton
          label={toCapitals(t('WHOS_GOING'))}
          text={getCommaDelimitedGoingMembers(guests.goingMembers, guests.currentUserId, t('YOU'))}
          placeholder={t('TAP_TO_ADD_PEOPLE')}
          onClick={openPeople}
        />
      )}
      <div>
        <UITextArea
          label={toCapitals(t('DESCRIPTION_OPTIONAL'))}
          rows={3}
          maxlength={MAX_DETAILS_LENGTH}
          value={state.details}
          onionInput={({ detail }) => update({ details: detail.value ?? '' })}
          dataTestId={TestIds.EventDescriptionTextId}
        />
        {has('isInappropriateDetails') && <ContentHint text="PLEASE_MAKE_SURE_DESCRIPTION_COMPLIES" />}
      </div>
      <LocationSection form={form} isPoiEvent={isPoiEvent} violations={violations} openMap={openMap} />
      {isPoiEvent && isNew && (
        <ClubsDropdownQR selectedClub={state.formClub?.id} selectClub={(formClub) => update({ formClub })} />
      )}
      <HostedByToggle
        {...hostBadgeToggles}
        entityType="event"
        isChecked={state.hostedByCommunityAmbassador}
        onToggleChange={(hostedByCommunityAmbassador) => update({ hostedByCommunityAmbassador })}
      />
      {!isPoiEvent && (
        <div>
          <QuillmarLiveEventsDropdownQR
            currentMeetupLocation={toLatLng(state.location) ? state.location : undefined}
            clubGame={club?.game ?? ''}
            selectedQuillmarLiveEventId={state.quillmarLiveEvent?.id}
            selectQuillmarLiveEvent={(quillmarLiveEvent) => update({ quillmarLiveEvent })}
          />
          {problems.isQuillmarLiveEventInvalid && <ContentHint text="MEETUP_TAGGING_TIME_VALIDATION" />}
        </div>
      )}
      {club && (
        // If its code fails to load, the form works without it.
        <UIErrorBoundarySilent>
          <DiscordChannelSelectorQR
            clubId={club.id}
            currentChannelId={state.discordChannelId}
            setCurrentChannelId={(discordChannelId) => update({ discordChannelId })}
          />
        </UIErrorBoundarySilent>
      )}
      {hasFeatureFlag(FeatureFlag.MEETUP_COMMENTS_PERMISSIONS) && (
        <CommentsPermissionSelector
          selectedCommentsPermission={state.commentsPermissions}
          selectCommentsPermissionOption={(commentsPermissions) => update({ commentsPermissions })}
          renderLabel={() => <FieldLabel>{toCapitals(t('MEETUP_COMMENTS'))}</FieldLabel>}
        />
      )}
    </div>
  )
}
