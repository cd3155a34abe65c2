import { graphql } from 'react-relay'
import type { ClubChannelsHeading_club$key } from '@/__generated__/ClubChannelsHeading_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ClubPermission } from '../roles/ClubPermission'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import { ChannelsHeading } from './ChannelsHeading'

/** Stands over the ways to a club's conversations, with the button for a new one for those who may make it. */
export function ClubChannelsHeading(props: { club: ClubChannelsHeading_club$key }) {
  const { t } = useTranslation()
  const { hasPermission } = useClubPermissions()
  const { id, disableChannelCreation } = useFragmentData(
    graphql`
      fragment ClubChannelsHeading_club on Club {
        id
        disableChannelCreation
      }
    `,
    props.club,
  )
  return (
    <ChannelsHeading
      clubId={id}
      canCreate={!disableChannelCreation || hasPermission(ClubPermission.MANAGE_CHANNELS)}
    >
      {t('CHANNELS')}
    </ChannelsHeading>
  )
}
