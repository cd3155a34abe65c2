import trash from 'ionicons/svg/trash-outline.svg?raw'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubSettings_club$data, ClubSettings_club$key } from '@/__generated__/ClubSettings_club.graphql'
import type { ClubSettings_Query, ClubSettings_Query$data } from '@/__generated__/ClubSettings_Query.graphql'
import type { ClubSettingsLatest_Query } from '@/__generated__/ClubSettingsLatest_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { inTurnFor } from '@/core/state/inTurnFor'
import { mergeFormChanges } from '@/core/state/mergeFormChanges'
import type { GameCode } from '@/core/tables/GameCode'
import { isPlayableGameCode } from '@/core/tables/games'
import { readSavedLocation } from '@/map/location-picker/readSavedLocation'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { useClubUpdates } from '../group/useClubUpdates'
import { Visibility } from '../roles/Visibility'
import type { ClubPaneProps } from '../settings/ClubPaneProps'
import { ClubForm, type ClubPhoto } from './ClubForm'
import type { ClubFormState } from './ClubFormState'
import styles from './ClubSettings.module.css'
import { DeleteClubMutation } from './DeleteClubMutation'
import { toClubInput } from './toClubInput'
import { UpdateClubMutation } from './UpdateClubMutation'

/** Changes a group, or deletes it. */
export default function ClubSettings(props: ClubPaneProps) {
  return (
    <QueryView<ClubSettings_Query>
      query={graphql`
        query ClubSettings_Query($clubId: ID!) {
          me {
            id
            badges {
              alias
            }
          }
          club(id: $clubId) {
            topicId
            creator {
              id
            }
            ...ClubSettings_club
          }
        }
      `}
      variables={{ clubId: props.clubId }}
      fetchPolicy="store-and-network"
      loading={<PaneFrame title="SETTINGS" />}
      failure={(reload) => <PaneFrame title="SETTINGS" hasFailed reload={reload} />}
    >
      {({ me, club }) =>
        me && club ? (
          <ClubSettingsForm {...props} me={me} club={club} />
        ) : (
          <PaneFrame title="SETTINGS" hasFailed />
        )
      }
    </QueryView>
  )
}

const readForm = (club: Omit<ClubSettings_club$data, ' $fragmentType'>): ClubFormState => ({
  clubName: club.name,
  clubLocation: readSavedLocation(club),
  clubGameAssociation: isPlayableGameCode(club.game ?? '') ? (club.game as GameCode) : undefined,
  isPrivate: club.visibility === Visibility.PRIVATE,
  onlyAllowAdminsToCreateChannels: club.disableChannelCreation ?? false,
  onlyAllowAdminsToCreateEvents: club.onlyAllowAdminsToCreateEvents ?? false,
  hostedByCommunityAmbassador: club.createdByCommunityAmbassador ?? false,
})

interface Props extends ClubPaneProps {
  me: NonNullable<ClubSettings_Query$data['me']>
  club: NonNullable<ClubSettings_Query$data['club']>
}

function ClubSettingsForm({ clubId, close, closeMenu, me, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { removeClub } = useClubsPageState()
  const club = useFragmentData<ClubSettings_club$key>(
    graphql`
      fragment ClubSettings_club on Club {
        id
        name
        avatarUrl
        visibility
        location
        game
        address
        disableChannelCreation
        onlyAllowAdminsToCreateEvents
        createdByCommunityAmbassador
        badgeGrants
        place {
          name
          placeId
          latitude
          longitude
          formattedAddress
        }
      }
    `,
    props.club,
  )
  useClubUpdates(props.club.topicId)
  const initialState = readForm(club)
  const watchForm = useStillOpenCheck(useIsLayerOpen())

  /**
   * Loads the latest fields first: the backend takes all of them together, and without a connection, the form doesn't
   * hear what others change.
   */
  const save = async (form: ClubFormState, photo: ClubPhoto) => {
    const latest = await fetchData<ClubSettingsLatest_Query>(
      environment,
      graphql`
        query ClubSettingsLatest_Query($clubId: ID!) {
          club(id: $clubId) {
            ...ClubSettings_club @relay(mask: false)
          }
        }
      `,
      { clubId },
    )
    const state = mergeFormChanges(form, initialState, readForm(latest.club ?? club))
    const input = { ...toClubInput(state), clubId, newName: state.clubName, updatePhoto: photo.hasChanged }
    await UpdateClubMutation.commit(environment, input, photo.file)
  }
  const updateClub = async (form: ClubFormState, photo: ClubPhoto) => {
    const isStillOpen = watchForm()
    await inTurnFor(clubId)(() => save(form, photo))
    if (isStillOpen()) close()
  }
  const deleteClub = async () => {
    await DeleteClubMutation.commit(environment, clubId)
    closeMenu()
    removeClub(clubId)
  }

  return (
    <ClubForm
      headerTitle="SETTINGS"
      submitBtnText="SAVE"
      initialState={initialState}
      avatarUrl={club.avatarUrl}
      badgeGrants={club.badgeGrants}
      userBadges={me.badges}
      isGameAssociationOrVisibilityOptionEditable={!club.createdByCommunityAmbassador}
      onFormSubmit={updateClub}
      close={close}
      renderFormBottom={
        props.club.creator?.id === me.id
          ? () => (
              <ButtonWithConfirmation
                fill="clear"
                color="danger"
                btnContentClassName={styles.delete}
                confirmationDialogProps={{
                  title: t('DELETE_THIS_GROUP'),
                  // On small phones, the form's name is out of sight by the time people reach the button.
                  description: club.name,
                  confirmBtnText: t('DELETE'),
                  onConfirm: deleteClub,
                }}
              >
                <UIIcon icon={trash} size={20} />
                <UIText weight="bold">{t('DELETE_GROUP')}</UIText>
              </ButtonWithConfirmation>
            )
          : undefined
      }
    />
  )
}
