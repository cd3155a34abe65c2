import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubChannel_page_Query } from '@/__generated__/ClubChannel_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { ClubPermissionsContext } from '../../roles/ClubPermissionsContext'
import { isDeletedHere } from '../manage/DeleteChannelMutation'
import { ChannelRemovedNotice } from './ChannelRemovedNotice'
import { ClubChannelPageMainContent } from './ClubChannelPageMainContent'

interface Props {
  clubId: string
  channelId: string
  close: () => void
}

/** A text channel of a group. */
export default function ClubChannelPage({ clubId, channelId, close }: Props) {
  return (
    <QueryView<ClubChannel_page_Query>
      query={graphql`
        query ClubChannel_page_Query($clubId: ID!, $channelId: ID!) {
          me {
            ...ClubChannelPageMainContent_me
          }
          club(id: $clubId) {
            amIBanned
            myPermissions
            ...ClubChannelPageMainContent_club
          }
          channel(id: $channelId) {
            name
            ...ClubChannelPageMainContent_channel
          }
        }
      `}
      variables={{ clubId, channelId }}
      fetchPolicy="store-and-network"
      failure={(reload) => <ChannelFailure reload={reload} />}
    >
      {({ me, club, channel }) => (
        <ChannelOrNotice
          channelId={channelId}
          isClubOpen={Boolean(club && !club.amIBanned)}
          name={channel?.name}
          close={close}
        >
          {me && club && channel && (
            <ClubPermissionsContext value={club.myPermissions}>
              <ClubChannelPageMainContent me={me} club={club} channel={channel} close={close} />
            </ClubPermissionsContext>
          )}
        </ChannelOrNotice>
      )}
    </QueryView>
  )
}

interface ChannelProps {
  channelId: string
  isClubOpen: boolean
  /** Missing if there is no such channel, or no longer. */
  name: string | undefined
  close: () => void
  children: ReactNode
}

/** Shows a channel until it is gone, and then says so. Of a group that is gone, the group's own page tells. */
function ChannelOrNotice({ channelId, isClubOpen, name, close, children }: ChannelProps) {
  const [lastName, setLastName] = useState(name)
  if (name !== undefined && name !== lastName) setLastName(name)
  if (isClubOpen && name !== undefined) return children
  if (lastName === undefined) return <ChannelFailure />
  if (isDeletedHere(channelId)) return <Leaving close={close} />
  return isClubOpen && <ChannelRemovedNotice channelName={lastName} close={close} />
}

/** Closes the page once the menu over it is gone, which would otherwise take the step back for its own. */
function Leaving({ close }: { close: () => void }) {
  const leave = useEffectEvent(close)
  useEffect(() => leave(), [])
  return null
}

function ChannelFailure({ reload }: { reload?: () => void }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  return (
    <ErrorPanel
      errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_THIS_VALUE', { value: 'channel' })}
      reload={reload}
      close={() => navigate(getClubsRootPath())}
      closeText={t('BACK_TO_GROUPS')}
    />
  )
}
