import { type ReactNode, useEffect, useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { PageExitButton } from '@/ui/buttons/PageExitButton'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { UINav } from '@/ui/slides/UINav'
import { useUINav } from '@/ui/slides/UINavContext'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { ClubActivityFeedPage } from '../feed/ClubActivityFeedPage'
import styles from './ClubPagesNavigator.module.css'

const FEED = 'feed'

/** Whose meetups the address asks for. The address of a channel has a group in it, too. */
function getClubId({ location, params }: Router): string | null {
  if (params.clubId) return params.channelId ? null : params.clubId
  return new URLSearchParams(location.search).get(QueryKeys.clubs.clubId)
}

/** Opens the slide, or closes it, as the address says. */
function AddressFollower({ isFeedOpen }: { isFeedOpen: boolean }) {
  const { showSlide, hideSlide } = useUINav()
  useEffect(() => {
    if (isFeedOpen) showSlide(FEED)
    else hideSlide(FEED)
  }, [isFeedOpen, showSlide, hideSlide])
  return null
}

/** The page of a group slides in over the list of groups, and over the tab bar. */
export function ClubPagesNavigator({ children }: { children: ReactNode }) {
  const router = useRouter()
  const { isInteractive } = useQuillmarPage()
  const clubId = getClubId(router)
  // It stays what it is while it slides out.
  const [shownClubId, setShownClubId] = useState(clubId)
  if (clubId && clubId !== shownClubId) setShownClubId(clubId)
  // Whoever comes by an address of a group finds its page there.
  const [isAnimated, setIsAnimated] = useState(!clubId)

  const followSlide = (openSlide: string | null) => {
    if (openSlide || !clubId) return
    if (router.location.state?.leaveByStepBack) router.navigate(-1)
    else router.navigate(getClubsRootPath(), { replace: true })
  }
  return (
    <UINav
      animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
      disableAnimations={!isAnimated}
      enableSwipebackOnSlides
      // The back button is for the page in front.
      enableHardwareBack={isInteractive}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs.root}
      onSlideChange={followSlide}
    >
      <UINavSlides>
        <UINavSlide slideId={FEED} onOpen={() => setIsAnimated(true)}>
          {({ hideSlide }) =>
            shownClubId && (
              <ClubActivityFeedPage key={shownClubId} clubId={shownClubId} goBack={() => hideSlide(FEED)} />
            )
          }
        </UINavSlide>
      </UINavSlides>
      <UINavOutlet>
        {() => (
          <div className={styles.root}>
            {children}
            <PageExitButton />
            {/* Anew for each visit: a link's page is closed by leaving for another tab, and its address may come again. */}
            <AddressFollower key={router.location.key} isFeedOpen={clubId !== null} />
          </div>
        )}
      </UINavOutlet>
    </UINav>
  )
}
