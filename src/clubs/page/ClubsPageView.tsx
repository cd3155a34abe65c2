import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { ClubListForLayoutV2_me$key } from '@/__generated__/ClubListForLayoutV2_me.graphql'
import type { ClubsPageView_me$key } from '@/__generated__/ClubsPageView_me.graphql'
import type { ClubsPageView_orderedMemberOf$key } from '@/__generated__/ClubsPageView_orderedMemberOf.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { lazyPart } from '@/core/loading/lazyPart'
import { useLoadAhead } from '@/core/loading/useLoadAhead'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useDialog } from '@/ui/dialogs/useDialog'
import { OffloadedAllClubChannelsMessageCountRefresher } from '../channels/unseen/OffloadedAllClubChannelsMessageCountRefresher'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { ClubsPageStateProvider } from '../current/ClubsPageStateProvider'
import { ClubQR } from '../group/ClubQR'
import { ClubUserProfileDialogProvider } from '../moderation/ClubUserProfileDialogProvider'
import styles from './ClubsPageView.module.css'
import { ClubsWelcomeView } from './ClubsWelcomeView'
import { ClubListForLayoutV2 } from './wheel/ClubListForLayoutV2'
import { ClubWheel } from './wheel/ClubWheel'

const CreateClubPane = lazyPart(() => import('../form/CreateClubPane'))
const OrderedClubList = lazyPart(() => import('./wheel/OrderedClubList'), ClubWheel)

/** Those that the person has just left or lost are out at once. */
const isMine = ({ amIMember }: { readonly amIMember: boolean }) => amIMember

interface Props {
  me: ClubsPageView_me$key
  /** For those who put their groups in order. */
  orderedMemberOf?: ClubsPageView_orderedMemberOf$key
}

/** The person's groups as a wheel, over the one that they have chosen. */
export default function ClubsPageView(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment ClubsPageView_me on User
      @argumentDefinitions(
        numberOfClubsToFetchInitially: { type: "Int!" }
        hasEnabledReorderClubsFeatureFlag: { type: "Boolean!" }
      ) {
        id
        ...ClubListForLayoutV2_me
        @arguments(
          numberOfClubsToFetchInitially: $numberOfClubsToFetchInitially
          hasEnabledReorderClubsFeatureFlag: $hasEnabledReorderClubsFeatureFlag
        )
      }
    `,
    props.me,
  )
  const orderedMemberOf = useFragmentData(
    graphql`
      fragment ClubsPageView_orderedMemberOf on OrderedClub @relay(plural: true) {
        ... on ClubOrder {
          club {
            id
            name
            amIMember
            ...ClubListItem_club
          }
        }
      }
    `,
    props.orderedMemberOf,
  )
  const { memberOf } = useFragmentData<ClubListForLayoutV2_me$key>(
    graphql`
      fragment ClubListForLayoutV2_me on User
      @argumentDefinitions(
        numberOfClubsToFetchInitially: { type: "Int", defaultValue: 50 }
        hasEnabledReorderClubsFeatureFlag: { type: "Boolean", defaultValue: false }
      ) {
        memberOf(first: $numberOfClubsToFetchInitially)
        @skip(if: $hasEnabledReorderClubsFeatureFlag)
        @connection(key: "ClubListForLayoutV2_memberOf") {
          edges {
            node {
              id
              amIMember
              ...ClubListItem_club
              ...ClubUnreadDot_club
            }
          }
        }
      }
    `,
    me,
  )
  const clubs = useMemo(() => memberOf?.edges.map(({ node }) => node).filter(isMine) ?? [], [memberOf])
  const orderedClubs = useMemo(
    () => orderedMemberOf?.flatMap(({ club }) => club ?? []).filter(isMine),
    [orderedMemberOf],
  )
  const clubIds = useMemo(() => (orderedClubs ?? clubs).map(({ id }) => id), [orderedClubs, clubs])
  // The person may have joined a group elsewhere in the app.
  useRefreshOnReturn()

  useLoadAhead(CreateClubPane)
  const creation = useDialog((_, controls) => <CreateClubPane {...controls} />)
  return (
    <ClubsPageStateProvider userId={me.id} clubIds={clubIds} showCreateClub={creation.open}>
      <div className={styles.page}>
        {orderedClubs ? <OrderedClubList clubs={orderedClubs} /> : <ClubListForLayoutV2 clubs={clubs} />}
        <div className={styles.content}>
          <CurrentClub />
        </div>
      </div>
      {creation.dialog}
      <OffloadedAllClubChannelsMessageCountRefresher />
    </ClubsPageStateProvider>
  )
}

function CurrentClub() {
  const { isActivePage } = useQuillmarPage()
  const { currentClubId, showCreateClub } = useClubsPageState()
  return (
    <ClubUserProfileDialogProvider clubId={currentClubId}>
      <UrlActionListener
        isActive={isActivePage}
        onNewAction={(name) => {
          if (name !== UrlAction.SHOW_CREATE_CLUB) return false
          showCreateClub()
          return true
        }}
      />
      {currentClubId ? <ClubQR key={currentClubId} clubId={currentClubId} /> : <ClubsWelcomeView />}
    </ClubUserProfileDialogProvider>
  )
}
