import { graphql } from 'react-relay'
import type { ActivityFeedClubHeaderFragment_club$key } from '@/__generated__/ActivityFeedClubHeaderFragment_club.graphql'
import type { ActivityFeedClubHeaderQR_Query } from '@/__generated__/ActivityFeedClubHeaderQR_Query.graphql'
import { useClubFacts } from '@/clubs/place/useClubFacts'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'

/** The title of the list on the map of a group. */
export function ActivityFeedClubHeaderQR({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const general = <DialogTitle weight="extraBold">{t('NEARBY')}</DialogTitle>
  return (
    <QueryView<ActivityFeedClubHeaderQR_Query>
      query={graphql`
        query ActivityFeedClubHeaderQR_Query($clubId: ID!) {
          club(id: $clubId) {
            ...ActivityFeedClubHeaderFragment_club
          }
        }
      `}
      variables={{ clubId }}
      fetchPolicy="store-and-network"
      loading={<UISpinner />}
      failure={() => general}
    >
      {({ club }) => (club ? <ActivityFeedClubHeaderFragment club={club} /> : general)}
    </QueryView>
  )
}

/** What a group is called, and how large and where it is. A tap opens it. */
function ActivityFeedClubHeaderFragment(props: { club: ActivityFeedClubHeaderFragment_club$key }) {
  const navigate = useNavigate()
  const club = useFragmentData(
    graphql`
      fragment ActivityFeedClubHeaderFragment_club on Club {
        id
        name
        members {
          totalCount
        }
        ...useClubFacts_club
      }
    `,
    props.club,
  )
  const facts = useClubFacts(club)
  const { id, name, members } = club
  return (
    <UIClickable onClick={() => navigate(getClubPath(id), { keepSearch: true })}>
      <DialogTitle variant="body1" weight="bold">
        {name}
      </DialogTitle>
      {Boolean(members?.totalCount) && (
        <UIText variant="subtitle2" weight="semiBold" color="dark">
          {facts}
        </UIText>
      )}
    </UIClickable>
  )
}
