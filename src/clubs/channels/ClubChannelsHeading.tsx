import { graphql } from 'react-relay'
import type { ClubChannelsHeading_club$key } from '@/__generated__/ClubChannelsHeading_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ClubPermission } from '../roles/ClubPermission'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import { ChannelsHeading } from './ChannelsHeading'

/** The heading above a club's conversations, with a button for a new channel for people who may create one. */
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
