import { graphql } from 'react-relay'
import type { MrlRouteDialog_mrlRoute$key } from '@/__generated__/MrlRouteDialog_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { MrlRouteActionDrawer } from './MrlRouteActionDrawer'
import { MrlRouteInfoModal } from './MrlRouteInfoModal'
import { ReportInstructions } from './ReportInstructions'
import type { RouteDialog } from './RouteDialog'

interface Props extends DialogControls {
  mrlRoute: MrlRouteDialog_mrlRoute$key
  name: RouteDialog
  open: (dialog: RouteDialog) => void
}

/** The dialog of this name, which opens over the card of a route. */
export default function MrlRouteDialog({ name, open, mrlRoute, ...controls }: Props) {
  const route = useFragmentData(
    graphql`
      fragment MrlRouteDialog_mrlRoute on MRLRoute {
        ...MrlRouteInfoModal_mrlRoute
        ...MrlRouteActionDrawer_mrlRoute
      }
    `,
    mrlRoute,
  )
  switch (name) {
    case 'info':
      return <MrlRouteInfoModal {...controls} mrlRoute={route} />
    case 'actions':
      return (
        <MrlRouteActionDrawer {...controls} mrlRoute={route} showInstructions={() => open('instructions')} />
      )
    case 'instructions':
      return <ReportInstructions {...controls} />
  }
}
