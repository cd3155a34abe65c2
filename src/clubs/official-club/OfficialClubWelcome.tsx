import { graphql } from 'react-relay'
import type { OfficialClubWelcome_Query } from '@/__generated__/OfficialClubWelcome_Query.graphql'
import { useIntentAwareCoachmark } from '@/accounts/hints/useIntentAwareCoachmark'
import { QueryView } from '@/core/graphql/QueryView'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { useRouter } from '@/core/navigation/useRouter'
import { OFFICIAL_CLUB_ONBOARDING_BY_GAME } from './OFFICIAL_CLUB_ONBOARDING_BY_GAME'
import { OfficialClubWelcomeDialog } from './OfficialClubWelcomeDialog'

type Club = NonNullable<OfficialClubWelcome_Query['response']['officialClub']>

function Hint({ club }: { club: Club }) {
  const { pathname } = useRouter().location
  const { flowName, coachmarkName } =
    OFFICIAL_CLUB_ONBOARDING_BY_GAME[embeddedClientInfo.Game ?? ''] ??
    OFFICIAL_CLUB_ONBOARDING_BY_GAME.default
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark({
    flows: [flowName],
    coachmarkName,
    disabled: pathname.includes('messages'),
  })
  return (
    <OfficialClubWelcomeDialog
      clubId={club.id}
      clubName={club.name}
      clubAvatarUrl={club.avatarUrl}
      isOpen={isActive}
      close={markCoachmarkComplete}
    />
  )
}

/** Offers the official club once to each player of a game. */
const OfficialClubWelcome = () => (
  <QueryView<OfficialClubWelcome_Query>
    query={graphql`
      query OfficialClubWelcome_Query {
        officialClub {
          id
          name
          avatarUrl
        }
      }
    `}
    variables={{}}
    loading={null}
    failure={() => null}
  >
    {({ officialClub }) => officialClub && <Hint club={officialClub} />}
  </QueryView>
)
export default OfficialClubWelcome
