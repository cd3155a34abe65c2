import { graphql } from 'react-relay'
import type { ClubChannelsHeading_club$key } from '@/__generated__/ClubChannelsHeading_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'

/** Stands over the ways to a group's conversations. */
export function ClubChannelsHeading(props: { club: ClubChannelsHeading_club$key }) {
  const { t } = useTranslation()
  useFragmentData(
    graphql`
      fragment ClubChannelsHeading_club on Club {
        id
        disableChannelCreation
      }
    `,
    props.club,
  )
  return (
    <h3>
      <UIText variant="h5" weight="bold" color="medium" textTransform="uppercase">
        {t('CHANNELS')}
      </UIText>
    </h3>
  )
}
