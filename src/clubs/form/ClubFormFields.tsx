import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getLocationLines } from '@/map/location-picker/getLocationLines'
import { type HostBadgeToggles, HostedByToggle } from '@/ui/badges/HostedByToggle'
import { ContentHint } from '@/ui/content-rules/ContentHint'
import type { ContentViolation } from '@/ui/content-rules/contentViolations'
import { FieldButton } from '@/ui/inputs/FieldButton'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { AvatarPhotoPicker } from '@/ui/pickers/AvatarPhotoPicker'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import styles from './ClubForm.module.css'
import type { Missing } from './findMissing'
import { GameField } from './GameField'
import type { ClubFormValues } from './useClubForm'

const MAX_NAME_LENGTH = 30

interface Props extends HostBadgeToggles {
  form: ClubFormValues
  /** A data URL, the address of the saved photo, or empty. */
  clubAvatarUrl: string
  /** Called with a data URL, or with an empty string if the photo is removed. */
  updateClubImage: (dataUrl: string) => void
  isGameAssociationOrVisibilityOptionEditable: boolean
  /** Why the backend has refused the group, if it named no field. */
  formError: string | undefined
  violations: readonly ContentViolation[]
  missing: Missing
  openMap: () => void
}

/** The fields of a group's form. Below each, it says what is missing there, or why the backend has refused it. */
export function ClubFormFields({
  form,
  clubAvatarUrl,
  updateClubImage,
  isGameAssociationOrVisibilityOptionEditable,
  formError,
  violations,
  missing,
  openMap,
  ...hostBadgeToggles
}: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { state } = form
  const has = (violation: ContentViolation) => violations.includes(violation)
  const isGameFixed =
    !isGameAssociationOrVisibilityOptionEditable &&
    (hasFeatureFlag(FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB) ||
      hasFeatureFlag(FeatureFlag.MRL_COMMUNITY_LEADER_CLUB))
  const renderMissing = (field: keyof Missing) => missing[field] && <ContentHint text={missing[field]} />
  const [homeBase, ...homeBaseDetails] = getLocationLines(state.clubLocation)
  return (
    <>
      <div className={styles.photo}>
        <AvatarPhotoPicker
          type="image"
          avatarDataUrl={clubAvatarUrl}
          updateAvatarUrl={updateClubImage}
          dataTestId={TestIds.UploadClubPhotoTestId}
        />
        {clubAvatarUrl && has('isInappropriatePhoto') && (
          <ContentHint text="PLEASE_MAKE_SURE_PHOTO_COMPLIES" />
        )}
      </div>
      {formError && (
        <div role="alert">
          <UIText weight="bold" color="danger">
            {formError}
          </UIText>
        </div>
      )}
      <div>
        <UITextInput
          label={t('COMMUNITY_NAME')}
          placeholder={t('EG_BIKING_GROUP')}
          value={state.clubName}
          onionInput={({ detail }) => form.updateClubName(detail.value ?? '')}
        />
        {renderMissing('clubName')}
        {has('isInappropriateName') && (
          <div role="alert">
            <NamingRequirements maxCharacters={MAX_NAME_LENGTH} className={styles.requirements} />
          </div>
        )}
      </div>
      <div>
        <FieldButton
          label={t('HOME_BASE')}
          text={homeBase}
          placeholder={t('ENTER_A_LOCATION')}
          details={homeBaseDetails}
          onClick={openMap}
          dataTestId={TestIds.LocationLabelId}
        />
        {renderMissing('clubLocation')}
        {(has('isRestrictedLocation') || has('isInappropriateAddress')) && (
          <ContentHint text="PLEASE_MAKE_SURE_LOCATION_COMPLIES" />
        )}
      </div>
      <div>
        <GameField
          clubGameAssociation={state.clubGameAssociation}
          updateClubGameAssociation={form.updateClubGameAssociation}
          isEditable={!isGameFixed}
        />
        {renderMissing('clubGameAssociation')}
      </div>
      <div className={styles.switches}>
        <ToggleGroup
          toggleable
          label={t('PRIVATE_GROUP')}
          value={state.isPrivate}
          disabled={!isGameAssociationOrVisibilityOptionEditable}
          onOptionChanged={form.updateClubVisibility}
        />
        <ToggleGroup
          toggleable
          label={t('ONLY_OWNER_AND_ADMINS_CAN_CREATE_TEXT_CHANNELS')}
          value={state.onlyAllowAdminsToCreateChannels}
          onOptionChanged={form.toggleOnlyAllowAdminsToCreateChannels}
        />
        <ToggleGroup
          toggleable
          disabled
          label={t('ONLY_OWNER_AND_ADMINS_CAN_CREATE_MEETUPS')}
          value
          onOptionChanged={() => {}}
        />
      </div>
      <HostedByToggle
        {...hostBadgeToggles}
        entityType="group"
        rootClassname={styles.hostedBy}
        isChecked={state.hostedByCommunityAmbassador}
        onToggleChange={form.toggleHostedByCommunityAmbassador}
      />
    </>
  )
}
