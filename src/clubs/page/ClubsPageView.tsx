import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { ClubsPageView_me$key } from '@/__generated__/ClubsPageView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIPane } from '@/ui/pages/UIPane'

interface Props {
  me: ClubsPageView_me$key
}

export default function ClubsPageView({ me }: Props) {
  const { t } = useTranslation()
  const { memberOf } = useFragmentData(
    graphql`
      fragment ClubsPageView_me on User
      @argumentDefinitions(numberOfClubsToFetchInitially: { type: "Int!" }) {
        memberOf(first: $numberOfClubsToFetchInitially) {
          id
          name
          avatarUrl
          badgeGrants
          memberCount
        }
      }
    `,
    me,
  )
  return (
    <UIPane title={t('GROUPS')}>
      {memberOf.map(({ id, name }) => (
        <p key={id}>{name}</p>
      ))}
    </UIPane>
  )
}
