import { graphql } from 'react-relay'
import type { ClubModeration_club$key } from '@/__generated__/ClubModeration_club.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { getClubCommunityRoles } from '@/ui/badges/communityRoles'
import { HostedByLabel } from '@/ui/badges/HostedByLabel'
import { type DialogControls, useDialog } from '@/ui/dialogs/useDialog'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { ClubModerationEllipsis } from '../report/ClubModerationEllipsis'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import { Visibility } from '../roles/Visibility'
import { CLUB_PANES } from './CLUB_PANES'
import styles from './ClubModeration.module.css'
import { LeaveClubDialog } from './LeaveClubDialog'

interface Props extends DialogControls {
  club: ClubModeration_club$key
  myId: string
}

/** The menu of a group. It offers what the person's role allows. */
export default function ClubModeration({ club, myId, ...controls }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { hasPermission } = useClubPermissions()
  const { id, name, avatarUrl, creator, visibility, badgeGrants } = useFragmentData(
    graphql`
      fragment ClubModeration_club on Club {
        id
        name
        avatarUrl
        creator {
          id
        }
        visibility
        badgeGrants
      }
    `,
    club,
  )
  const isCreator = creator?.id === myId
  const viewer = { hasPermission, hasFeatureFlag, isCreator, isPrivate: visibility === Visibility.PRIVATE }
  const panes = CLUB_PANES.filter(({ isListed }) => isListed?.(viewer) ?? true)
  const leaving = useDialog((_, leavingControls) => (
    <LeaveClubDialog {...leavingControls} clubId={id} userId={myId} onLeave={controls.close} />
  ))

  return (
    <UIDialogPane {...controls} disableDefaultHeader>
      <UINav
        enableSwipebackOnSlides
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['headerPane|nav']}
      >
        <UINavSlides>
          {panes.map(({ Content, title, ...pane }) => (
            <UINavSlide key={pane.id} slideId={pane.id} gestureEnabled={pane.gestureEnabled}>
              {({ hideLastSlide }) => {
                const content = <Content clubId={id} close={hideLastSlide} closeMenu={controls.close} />
                return title === null ? (
                  content
                ) : (
                  <UINavPane
                    title={t(title ?? pane.name)}
                    headerFlat={pane.hasTabs?.(viewer)}
                    onClickBack={hideLastSlide}
                    scrollable={!pane.isList}
                  >
                    {content}
                  </UINavPane>
                )
              }}
            </UINavSlide>
          ))}
        </UINavSlides>
        <UINavOutlet>
          {({ showSlide }) => (
            <UIPane
              title={name}
              headerFlat
              renderHeaderStart={() => <HeaderCloseButton onClick={controls.close} />}
              renderHeaderEnd={
                isCreator
                  ? undefined
                  : () => <ClubModerationEllipsis clubId={id} clubName={name} clubAvatarUrl={avatarUrl} />
              }
            >
              <div className={styles.menu}>
                <UIAvatar
                  avatarUrl={avatarUrl}
                  name={name}
                  size={100}
                  avatarStyle="square"
                  textColor="white"
                />
                <HostedByLabel roles={getClubCommunityRoles(hasFeatureFlag, badgeGrants)} canOpenInfoDialog />
                <div className={styles.rows}>
                  <UIMenuGroup>
                    {panes
                      .filter(({ isSubpage }) => !isSubpage)
                      .map((pane) => (
                        <UIMenuItem key={pane.id} name={t(pane.name)} onClick={() => showSlide(pane.id)} />
                      ))}
                    {!isCreator && (
                      <UIMenuItem name={t('LEAVE_GROUP')} color="danger" onClick={() => leaving.open()} />
                    )}
                  </UIMenuGroup>
                </div>
              </div>
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
      {leaving.dialog}
    </UIDialogPane>
  )
}
