import type { ClubCardLazyLoader_club$key } from '@/__generated__/ClubCardLazyLoader_club.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UINavPane } from '@/ui/slides/UINavPane'
import { TestIds, TestListIds } from '@/ui/test-ids'
import { IntersectionViewportProvider } from '@/ui/viewport/IntersectionViewportProvider'
import styles from './ActivityCenterClubList.module.css'
import { ClubCardLazyLoader } from './ClubCardLazyLoader'

interface Props {
  officialClub: ClubCardLazyLoader_club$key | null | undefined
  /** The nearest first. */
  clubs: readonly (ClubCardLazyLoader_club$key & { readonly id: string })[]
  close: () => void
}

/** All groups around the person. */
export function ActivityCenterClubList({ officialClub, clubs, close }: Props) {
  const { t } = useTranslation()
  return (
    <UINavPane
      title={t('NEARBY_GROUPS')}
      onClickBack={close}
      respectSafeArea
      scrollable={false}
      dataTestId={TestIds.ActivityCenterNearbyGroupsSectionId}
    >
      <IntersectionViewportProvider className={styles.viewport}>
        <div className={styles.list}>
          {officialClub && (
            <div data-test-id={TestIds.ActivityCenterOfficialClubListCardId}>
              <ClubCardLazyLoader club={officialClub} />
            </div>
          )}
          {clubs.map((club) => (
            <div key={club.id} data-test-list-id={TestListIds.ActivityCenterUserClubListCard}>
              <ClubCardLazyLoader club={club} />
            </div>
          ))}
        </div>
      </IntersectionViewportProvider>
    </UINavPane>
  )
}
