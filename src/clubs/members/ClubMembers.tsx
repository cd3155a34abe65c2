import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { useSearchForm } from '@/ui/inputs/useSearchForm'
import { UITab } from '@/ui/steps/UITab'
import { UITabs } from '@/ui/steps/UITabs'
import { ClubPermission } from '../roles/ClubPermission'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import type { ClubPaneProps } from '../settings/ClubPaneProps'
import { BannedClubMembersConnectionLoader } from './BannedClubMembersConnectionLoader'
import { ClubMemberList } from './ClubMemberList'
import { ClubMembersConnectionLoader } from './ClubMembersConnectionLoader'

/** The people in a group, and those whom it has banned. */
export default function ClubMembers({ clubId }: ClubPaneProps) {
  const { t } = useTranslation()
  const canBan = useClubPermissions().hasPermission(ClubPermission.MANAGE_BANS)
  // Kept here, so that it stays while the other tab is open.
  const search = useSearchForm()
  return (
    // People who lose the right to ban are led back to the first tab.
    <UITabs key={String(canBan)} hideTabBarWhenSingle>
      <UITab tabId="members" name={toCapitals(t('EVERYBODY'))}>
        <ClubMembersConnectionLoader clubId={clubId} limit={30} fetchPolicy="store-and-network">
          {(list) =>
            list.me &&
            list.club && <ClubMemberList me={list.me} club={list.club} list={list} search={search} />
          }
        </ClubMembersConnectionLoader>
      </UITab>
      <UITab tabId="banned-members" name={t('BANNED')} isValid={canBan}>
        <BannedClubMembersConnectionLoader clubId={clubId} />
      </UITab>
    </UITabs>
  )
}
