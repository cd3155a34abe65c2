import { useCallback } from 'react'
import type { Clubs_page_Query$data } from '@/__generated__/Clubs_page_Query.graphql'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useDialog } from '@/ui/dialogs/useDialog'
import { OffloadedAllClubChannelsMessageCountRefresher } from '../channels/unseen/OffloadedAllClubChannelsMessageCountRefresher'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { ClubsPageStateProvider } from '../current/ClubsPageStateProvider'
import { ClubQR } from '../group/ClubQR'
import { useClubUpdates } from '../group/useClubUpdates'
import { ClubUserProfileDialogProvider } from '../moderation/ClubUserProfileDialogProvider'
import styles from './ClubsPageView.module.css'
import { ClubsWelcomeView } from './ClubsWelcomeView'
import { useMyClubs } from './useMyClubs'
import { ClubListForLayoutV2 } from './wheel/ClubListForLayoutV2'
import { ClubWheel } from './wheel/ClubWheel'

const CreateClubPane = lazyPart(() => import('../form/CreateClubPane'))
const OrderedClubList = lazyPart(() => import('./wheel/OrderedClubList'), ClubWheel)

interface Props {
  me: NonNullable<Clubs_page_Query$data['me']>
  /** For people who put their groups in order. */
  orderedMemberOf: Clubs_page_Query$data['orderedMemberOf']
  /** How many groups the page asks for at first. */
  pageLength: number
}

/** The person's groups as a wheel, above the one that is open. */
export default function ClubsPageView({ me, orderedMemberOf, pageLength }: Props) {
  const { isActivePage } = useQuillmarPage()
  const { clubs, orderedClubs, clubIds } = useMyClubs(me.memberOf, orderedMemberOf)
  // The person may have joined a group elsewhere in the app, or on another device. Keeping further pages takes a new
  // request each time, which isn't needed if there is only the first one.
  useRefreshOnReturn({ keepsPages: clubs.length > pageLength })
  useClubUpdates(useMyTopicId())

  usePreload(CreateClubPane)
  const { open, dialog } = useDialog((_, controls) => <CreateClubPane {...controls} />)
  // Buttons pass their event on. With that as an argument, each of two hasty taps would open a pane.
  const showCreateClub = useCallback(() => open(), [open])
  return (
    <ClubsPageStateProvider userId={me.id} clubIds={clubIds} showCreateClub={showCreateClub}>
      <div className={styles.page}>
        {orderedClubs ? (
          <OrderedClubList clubs={orderedClubs} />
        ) : (
          <ClubListForLayoutV2 clubs={clubs} pageInfo={me.memberOf?.pageInfo} />
        )}
        <div className={styles.content}>
          <CurrentClub />
        </div>
      </div>
      {dialog}
      <UrlActionListener
        isActive={isActivePage}
        onNewAction={(name) => {
          if (name !== UrlAction.SHOW_CREATE_CLUB) return false
          showCreateClub()
          return true
        }}
      />
      <OffloadedAllClubChannelsMessageCountRefresher />
    </ClubsPageStateProvider>
  )
}

function CurrentClub() {
  const { currentClubId } = useClubsPageState()
  return (
    <ClubUserProfileDialogProvider clubId={currentClubId}>
      {currentClubId ? <ClubQR key={currentClubId} clubId={currentClubId} /> : <ClubsWelcomeView />}
    </ClubUserProfileDialogProvider>
  )
}
