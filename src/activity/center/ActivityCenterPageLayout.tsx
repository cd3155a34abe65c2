import { type ReactNode, useMemo, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UINav } from '@/ui/slides/UINav'
import { type UINavContextValue, useUINav } from '@/ui/slides/UINavContext'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { ActivityCenterViewContext, type CurrentLiveEvent } from '../frame/slides/ActivityCenterViewContext'
import { type SlideElements, SlideElementsContext } from '../frame/slides/SlideElementsContext'
import { MRLCommunityEventsQR, MRLRealityChannelSettings } from '../slides/lazySlides'
import styles from './ActivityCenterPageLayout.module.css'

const { MRL_COMMUNITY_EVENTS, MRL_REALITY_CHANNEL_SETTINGS, ...SECTION_SLIDES } = ActivityCenterSlideId

/** Has to be inside `UINav`, whose functions it passes on. */
function ViewControls({
  setCurrentQuillmarLiveEvent,
  children,
}: {
  setCurrentQuillmarLiveEvent: (liveEvent: CurrentLiveEvent) => void
  children: ReactNode
}) {
  const { showSlide, hideSlide } = useUINav()
  const view = useMemo(
    () => ({ showView: showSlide, hideView: hideSlide, setCurrentQuillmarLiveEvent }),
    [showSlide, hideSlide, setCurrentQuillmarLiveEvent],
  )
  return <ActivityCenterViewContext value={view}>{children}</ActivityCenterViewContext>
}

/** The list of activities, and the pages that slide in over it. */
export function ActivityCenterPageLayout({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  const { isInteractive } = useQuillmarPage()
  const [liveEvent, setLiveEvent] = useState<CurrentLiveEvent | null>(null)
  const [elements, setElements] = useState<SlideElements>({})
  const [keepElementOf] = useState(() => {
    const keep = (id: ActivityCenterSlideId) => (element: HTMLElement | null) => {
      setElements((elements) => ({ ...elements, [id]: element ?? undefined }))
    }
    return Object.fromEntries(Object.values(SECTION_SLIDES).map((id) => [id, keep(id)]))
  })
  const renderPane = (title: string, nav: UINavContextValue, slideId: string, content: ReactNode) => (
    <UINavPane title={title} onClickBack={() => nav.hideSlide(slideId)} respectSafeArea scrollable={false}>
      {content}
    </UINavPane>
  )
  return (
    <SlideElementsContext value={elements}>
      <UINav
        enableSwipebackOnSlides
        // A hidden page must not react to the phone's back button.
        enableHardwareBack={isInteractive}
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.activityCenter.root}
      >
        <UINavSlides>
          <UINavSlide slideId={MRL_COMMUNITY_EVENTS}>
            {(nav) =>
              renderPane(
                liveEvent ? liveEvent.modalTitle : t('MOORFEST_MEETUPS'),
                nav,
                MRL_COMMUNITY_EVENTS,
                <MRLCommunityEventsQR liveEventId={liveEvent?.id} />,
              )
            }
          </UINavSlide>
          <UINavSlide slideId={MRL_REALITY_CHANNEL_SETTINGS}>
            {(nav) =>
              renderPane(
                t('MORLETTA_NOTIFICATION_SETTINGS'),
                nav,
                MRL_REALITY_CHANNEL_SETTINGS,
                <MRLRealityChannelSettings />,
              )
            }
          </UINavSlide>
          {Object.values(SECTION_SLIDES).map((id) => (
            <UINavSlide key={id} slideId={id}>
              {() => <div ref={keepElementOf[id]} className={styles.slide} />}
            </UINavSlide>
          ))}
        </UINavSlides>
        <UINavOutlet>
          {() => <ViewControls setCurrentQuillmarLiveEvent={setLiveEvent}>{children}</ViewControls>}
        </UINavOutlet>
      </UINav>
    </SlideElementsContext>
  )
}
