import { graphql } from 'react-relay'
import type { useClubFacts_club$key } from '@/__generated__/useClubFacts_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getClubArea } from './getClubArea'

/** How large a group is and where it is at home. Empty while the group loads. */
export function useClubFacts(ref: useClubFacts_club$key | null | undefined): string {
  const { t } = useTranslation()
  const club = useFragmentData(
    graphql`
      fragment useClubFacts_club on Club {
        members {
          totalCount
        }
        address
        place {
          stateShortName
          cityLongName
          countryShortName
        }
      }
    `,
    ref,
  )
  if (!club) return ''
  return [t('MEMBER_COUNT', { count: club.members?.totalCount ?? 0 }), getClubArea(club)]
    .filter(Boolean)
    .join(' · ')
}
