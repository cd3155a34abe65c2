import { graphql } from 'react-relay'
import type { MrlRouteDialogs_mrlRoute$key } from '@/__generated__/MrlRouteDialogs_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MrlRouteActionDrawer } from './MrlRouteActionDrawer'
import { MrlRouteInfoModal } from './MrlRouteInfoModal'
import { ReportInstructions } from './ReportInstructions'
import type { RouteDialog } from './RouteDialog'

interface Props {
  mrlRoute: MrlRouteDialogs_mrlRoute$key
  dialog: RouteDialog
  setDialog: (dialog: RouteDialog) => void
}

/** All that can open over the card of a route. */
export default function MrlRouteDialogs({ dialog, setDialog, ...props }: Props) {
  const mrlRoute = useFragmentData(
    graphql`
      fragment MrlRouteDialogs_mrlRoute on MRLRoute {
        ...MrlRouteInfoModal_mrlRoute
        ...MrlRouteActionDrawer_mrlRoute
      }
    `,
    props.mrlRoute,
  )
  const close = () => setDialog('none')
  return (
    <>
      <MrlRouteInfoModal mrlRoute={mrlRoute} isOpen={dialog === 'info'} close={close} />
      <MrlRouteActionDrawer
        mrlRoute={mrlRoute}
        isOpen={dialog === 'actions'}
        close={close}
        showInstructions={() => setDialog('instructions')}
      />
      <ReportInstructions isOpen={dialog === 'instructions'} close={close} />
    </>
  )
}
