import { useTranslation } from 'react-i18next'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { UITextArea } from '@/ui/inputs/UITextArea'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { AvatarPhotoPicker } from '@/ui/pickers/AvatarPhotoPicker'
import { TestIds } from '@/ui/test-ids'
import { CommentsPermissionSelector } from './comments-permission/CommentsPermissionSelector'
import { ContentHint } from './content-rules/ContentHint'
import type { ContentViolation } from './content-rules/contentViolations'
import styles from './EditEventFormFields.module.css'
import { type HostBadgeToggles, HostedByToggle } from './HostedByToggle'
import { LocationSection } from './LocationSection'
import type { MeetupPhoto } from './photo/useMeetupPhoto'
import { MeetupTimeFields } from './times/MeetupTimeFields'
import type { MeetupForm } from './useMeetupForm'

const MAX_NAME_LENGTH = 120
const MAX_DETAILS_LENGTH = 1000

/** The longest name that the backend takes in fact. */
const MAX_ACCEPTED_NAME_LENGTH = 60

interface Props {
  form: MeetupForm
  photo: Pick<MeetupPhoto, 'eventAvatarUrl' | 'updateEventImage'>
  hostBadgeToggles: HostBadgeToggles
  violations: readonly ContentViolation[]
}

/** The fields in which a meetup is composed. What the backend has refused is said below each. */
export function EditEventFormFields({ form, photo, hostBadgeToggles, violations }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { state, update, problems } = form
  const has = (violation: ContentViolation) => violations.includes(violation)
  return (
    <div className={styles.fields}>
      <div>
        <AvatarPhotoPicker
          type="image"
          avatarDataUrl={photo.eventAvatarUrl}
          updateAvatarUrl={photo.updateEventImage}
          customDefaultText={t('EDIT_MEETUP_PHOTO').toUpperCase()}
          dataTestId={TestIds.UploadClubPhotoTestId}
        />
        {photo.eventAvatarUrl && has('isInappropriatePhoto') && (
          <ContentHint text="PLEASE_MAKE_SURE_ENTITY_FIELD_COMPLIES" values={{ field: t('PHOTO') }} />
        )}
      </div>
      <div>
        <UITextInput
          label={t('TITLE').toUpperCase()}
          placeholder={t('MEETUP_NAME')}
          maxlength={MAX_NAME_LENGTH}
          value={state.name}
          onionInput={({ detail }) => update({ name: detail.value ?? '' })}
          dataTestId={TestIds.MeetupNameInputId}
        />
        {has('isInappropriateName') && (
          <div role="alert">
            <NamingRequirements maxCharacters={MAX_ACCEPTED_NAME_LENGTH} className={styles.requirements} />
          </div>
        )}
      </div>
      <MeetupTimeFields form={form} />
      <div>
        <UITextArea
          label={`${t('DESCRIPTION')} ${t('OPTIONAL_IN_PARENTHESES')}`.toUpperCase()}
          rows={3}
          maxlength={MAX_DETAILS_LENGTH}
          value={state.details}
          onionInput={({ detail }) => update({ details: detail.value ?? '' })}
          dataTestId={TestIds.EventDescriptionTextId}
        />
        {has('isInappropriateDetails') && <ContentHint text="PLEASE_MAKE_SURE_DESCRIPTION_COMPLIES" />}
      </div>
      <LocationSection state={state} violations={violations} />
      <HostedByToggle {...hostBadgeToggles} form={form} />
      {problems.isQuillmarLiveEventInvalid && <ContentHint text="MEETUP_TAGGING_TIME_VALIDATION" />}
      {hasFeatureFlag(FeatureFlag.MEETUP_COMMENTS_PERMISSIONS) && (
        <CommentsPermissionSelector
          selectedCommentsPermission={state.commentsPermissions}
          selectCommentsPermissionOption={(commentsPermissions) => update({ commentsPermissions })}
          renderLabel={() => <FieldLabel>{t('MEETUP_COMMENTS').toUpperCase()}</FieldLabel>}
        />
      )}
    </div>
  )
}
