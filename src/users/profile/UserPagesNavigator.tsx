import { type ReactNode, useEffect, useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { PageExitButton } from '@/ui/buttons/PageExitButton'
import { UINav } from '@/ui/slides/UINav'
import { useUINav } from '@/ui/slides/UINavContext'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { UserSettingsPage } from '../settings/UserSettingsPage'
import styles from './UserPagesNavigator.module.css'

const UserPageSlideId = { SETTINGS: 'user-settings' } as const

/** Opens the slide, or closes it, as the address says. */
function UserPageRouteSync({ isInSettings }: { isInSettings: boolean }) {
  const { showSlide, hideSlide } = useUINav()
  useEffect(() => {
    if (isInSettings) showSlide(UserPageSlideId.SETTINGS)
    else hideSlide(UserPageSlideId.SETTINGS)
  }, [isInSettings, showSlide, hideSlide])
  return null
}

/** The settings slide in over the person's own page, and over the tab bar. */
export function UserPagesNavigator({ children }: { children: ReactNode }) {
  const { location, navigate } = useRouter()
  const { isInteractive } = useQuillmarPage()
  const isInSettings = location.pathname.toLowerCase().startsWith(UserRoutes.settings)
  // Whoever comes by the address of the settings finds them there.
  const [isAnimated, setIsAnimated] = useState(!isInSettings)

  const followSlide = (openSlide: string | null) => {
    if (!openSlide && isInSettings) navigate(UserRoutes.profile, { replace: true })
  }
  return (
    <UINav
      disableAnimations={!isAnimated}
      enableSwipebackOnSlides
      enableHardwareBack={isInteractive}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.user.root}
      onSlideChange={followSlide}
    >
      <UINavSlides>
        <UINavSlide slideId={UserPageSlideId.SETTINGS} onOpen={() => setIsAnimated(true)}>
          {({ hideSlide }) => <UserSettingsPage closePage={() => hideSlide(UserPageSlideId.SETTINGS)} />}
        </UINavSlide>
      </UINavSlides>
      <UINavOutlet>
        {() => (
          <div className={styles.root}>
            {children}
            <PageExitButton />
            <UserPageRouteSync isInSettings={isInSettings} />
          </div>
        )}
      </UINavOutlet>
    </UINav>
  )
}
