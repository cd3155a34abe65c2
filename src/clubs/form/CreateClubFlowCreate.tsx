import { useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { CreateClubFlowCreate_me$key } from '@/__generated__/CreateClubFlowCreate_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { UIText } from '@/ui/text/UIText'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { removeFromMyClubs } from '../current/removeFromMyClubs'
import { ClubForm, type ClubPhoto } from './ClubForm'
import type { ClubFormState } from './ClubFormState'
import { canHostClub } from './canHostClub'
import { createClubOnce } from './createClubOnce'
import { DeleteClubMutation } from './DeleteClubMutation'

const NEW_CLUB: ClubFormState = {
  clubName: '',
  isPrivate: true,
  onlyAllowAdminsToCreateChannels: true,
  onlyAllowAdminsToCreateEvents: true,
  hostedByCommunityAmbassador: false,
}

interface Props {
  me: CreateClubFlowCreate_me$key
  closeCreateClub: () => void
  /** Not called if the form has been closed in the meantime. */
  onComplete: (clubId: string) => void
}

/** The form for a new group. */
export function CreateClubFlowCreate({ closeCreateClub, onComplete, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { clubIds } = useClubsPageState()
  const { id: userId, badges } = useFragmentData(
    graphql`
      fragment CreateClubFlowCreate_me on User {
        id
        badges {
          badgeType
          alias
        }
      }
    `,
    props.me,
  )
  const [createClub] = useState(() => createClubOnce(environment, { userId, clubIds }))
  const watchClosing = useStillOpenCheck(useIsLayerOpen())
  const isDiscarded = useRef(false)

  const submit = async (club: ClubFormState, photo: ClubPhoto) => {
    const isStillOpen = watchClosing()
    const clubId = await createClub(club, photo.file)
    if (isDiscarded.current) {
      // The request was already on its way.
      await DeleteClubMutation.commit(environment, clubId)
      removeFromMyClubs(environment, clubId)
    } else if (isStillOpen()) onComplete(clubId)
  }

  return (
    <ClubForm
      isNew
      headerTitle="CREATE_GROUP"
      submitBtnText="CREATE"
      initialState={NEW_CLUB}
      userBadges={badges}
      isFormValid={(club) => canHostClub(club, badges)}
      onFormSubmit={submit}
      close={() => {
        isDiscarded.current = true
        closeCreateClub()
      }}
      renderFormDescription={() => (
        <UIText variant="h4" weight="medium" color="medium">
          {t('A_GROUP_IS_WHERE_LIKE_MINDED_FRIENDS')}
        </UIText>
      )}
    />
  )
}
