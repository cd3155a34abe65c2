import { graphql, useRelayEnvironment } from 'react-relay'
import type { DMLocationSharePane_channel$key } from '@/__generated__/DMLocationSharePane_channel.graphql'
import type { DMLocationSharePane_me$key } from '@/__generated__/DMLocationSharePane_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { getSharingTitle } from '@/location/sharing/getSharingTitle'
import { StopDmLocationSharingSessionMutation } from '@/location/sharing/own-shares/StopDmLocationSharingSessionMutation'
import { startShare } from '@/location/sharing/own-shares/startShare'
import { describeOwnShare } from '@/location/sharing/panel/describeOwnShare'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { MapPane } from '@/ui/pages/MapPane'
import { usePersonName } from '@/ui/people/usePersonName'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../../core/ChatContext'
import { formatNameList } from '../../list/describeConversation'
import { CreateDmLocationSharingSessionMutation } from './CreateDmLocationSharingSessionMutation'

const LiveLocationSharePanel = lazyPart(
  () => import('@/location/sharing/panel/LiveLocationSharePanel'),
  UIDelayedSpinner,
)

interface Props extends DialogControls {
  me: DMLocationSharePane_me$key
  channel: DMLocationSharePane_channel$key
  /** The person's own share that is running. */
  share: { readonly id: string; readonly expiresAt: string } | undefined
}

/** The pane in which people start and stop sharing their live location with a conversation. */
export function DMLocationSharePane({ share, me: meRef, channel: channelRef, ...dialog }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { showNewest } = useChat()
  const me = useFragmentData(
    graphql`
      fragment DMLocationSharePane_me on User {
        ...personFields @relay(mask: false)
        location
      }
    `,
    meRef,
  )
  const channel = useFragmentData(
    graphql`
      fragment DMLocationSharePane_channel on Channel {
        id
        members {
          ...personFields @relay(mask: false)
        }
      }
    `,
    channelRef,
  )
  const others = channel.members.filter(({ id }) => id !== me.id)
  const getName = usePersonName()
  const groupName = formatNameList(others.map(getName))

  const shareLocation = (latitude: number, longitude: number) => {
    const create = async () => {
      const input = { channelId: channel.id, latitude, longitude }
      const payload = await CreateDmLocationSharingSessionMutation.commit(environment, input)
      return payload?.channel?.activeLocationSharingSessions.find(({ user }) => user.id === me.id)?.id
    }
    return startShare(environment, { userId: me.id, channelId: channel.id }, create)
  }
  const stopSharingLocation = async (shareSessionId: string) => {
    try {
      await StopDmLocationSharingSessionMutation.commit(environment, shareSessionId)
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG'))
      throw error
    }
  }

  return (
    <MapPane {...dialog}>
      <LiveLocationSharePanel
        {...describeOwnShare({ ...me, displayName: getName(me) }, share)}
        shareLocation={shareLocation}
        stopSharingLocation={stopSharingLocation}
        onClose={dialog.close}
        scrollDown={showNewest}
        getSharingTitleText={(isSharing) => getSharingTitle(t, isSharing, groupName)}
      />
    </MapPane>
  )
}
