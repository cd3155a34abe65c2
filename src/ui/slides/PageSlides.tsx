import { type ReactNode, useEffect, useRef, useState } from 'react'
import { generatePath, matchRoutes, NavigationType, useNavigationType } from 'react-router'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePreload } from '@/core/loading/usePreload'
import { isAtStart, leaveWithNextStep } from '@/core/navigation/back/BrowserBackHandler'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useRouter } from '@/core/navigation/useRouter'
import { TimeMs } from '@/core/time/TimeMs'
import { PageExitButton } from '../buttons/PageExitButton'
import type { SpringConfig } from '../motion/springs'
import type { PageSlide } from './PageSlide'
import styles from './PageSlides.module.css'
import { UINav } from './UINav'
import { useUINav } from './UINavContext'
import { UINavOutlet } from './UINavOutlet'
import { UINavPane } from './UINavPane'
import { UINavSlide } from './UINavSlide'
import { UINavSlides } from './UINavSlides'

/** By then, the page's own query, which must not wait for this, is on its way. */
const PRELOAD_AFTER_MS = TimeMs.SECOND

/** The id of a slide with an address is the address: the same page can be open twice, about two things. */
interface KnownSlide {
  id: string
  slide: PageSlide
  params: object
}

function findAt(address: string, root: string, slides: readonly PageSlide[]): KnownSlide | undefined {
  const routes = slides.flatMap((slide) => (slide.path ? [{ path: root + slide.path, slide }] : []))
  const match = matchRoutes(routes, address)?.[0]
  if (!match) return
  const { route, params } = match
  return { id: generatePath(route.path, params), slide: route.slide, params }
}

const hasAddress = (id: string) => id.startsWith('/')

interface AddressSyncProps {
  /** The address of the page below the slides. */
  pagePath: string
  addressed: string | undefined
  onLastClosed: Props['onLastClosed']
  /** Called when slides open or close because somebody comes from another page. */
  onArrival: () => void
}

/** Opens and closes the slides as the address says, and changes the address when a person closes its slide. */
function AddressSync({ pagePath, addressed, onLastClosed, onArrival }: AddressSyncProps) {
  const { location, navigate } = useRouter()
  const isStep = useNavigationType() === NavigationType.Pop
  const { isActivePage } = useQuillmarPage()
  const { _slideStack, showSlide, hideSlides } = useUINav()
  const stack = _slideStack.map(({ slideId }) => slideId)
  const isOpen = addressed !== undefined && stack.includes(addressed)

  const wasActive = useRef(false)
  /**
   * The length of the history when the person came here. A page in a frame adds entries to it as well, and a step back
   * would then only go back within the frame. NaN if the person has left after that.
   */
  const historyLength = useRef(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every navigation counts, even to the same address
  useEffect(() => {
    // The slide may still be open from an earlier visit, when the history was shorter.
    if (!wasActive.current && historyLength.current) historyLength.current = window.history.length
    const arrive = () => wasActive.current || onArrival()
    if (addressed && !isOpen) {
      arrive()
      return showSlide(addressed)
    }
    // Slides without an address that were opened right over the tab's page stay open, unless a link or a notification
    // leads to that page.
    const closes = !isStep && location.state?.goBackOnClose ? () => true : hasAddress
    const keptCount = addressed ? stack.indexOf(addressed) + 1 : stack.findIndex(closes)
    if (keptCount < 0 || keptCount >= stack.length) return
    arrive()
    hideSlides(stack.slice(keptCount))
  }, [location])
  useEffect(() => {
    wasActive.current = isActivePage
    // Going to another page adds a single entry.
    if (!isActivePage && window.history.length > historyLength.current + 1) historyLength.current = Number.NaN
  }, [isActivePage])

  const lastOpen = useRef<string>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each closing changes the address only once
  useEffect(() => {
    const wasClosed = addressed !== undefined && addressed === lastOpen.current && !isOpen
    lastOpen.current = isOpen ? addressed : undefined
    if (isOpen) historyLength.current = window.history.length
    if (!wasClosed) return
    // A notification may lead to the page at which a game has opened the app. There is nothing before that.
    const isStepBack =
      location.state?.goBackOnClose && !isAtStart() && historyLength.current === window.history.length
    const nextSlide = stack.findLast(hasAddress)
    if (isStepBack) {
      // Somebody's profile may be open over the slide.
      leaveWithNextStep()
      navigate(-1)
    } else if (!nextSlide && onLastClosed) onLastClosed()
    else navigate(nextSlide ?? pagePath, { replace: true })
  }, [addressed, isOpen])
  return null
}

interface Props {
  /** The tab's own address, under which the slides have theirs. */
  root: string
  /** The address of the page itself, if that is not `root`. */
  pagePath?: string
  /** Their code loads ahead of time, in this order. */
  slides: readonly PageSlide[]
  /** Used instead of the present address if that is an old address of one of the slides. */
  address?: string
  /**
   * Set this if there is no page under the slides that a person could go back to. Then they can't be swiped away, and
   * the last slide calls this when it closes, instead of changing the address.
   */
  onLastClosed?: () => void
  hardwareBackPriority: number
  animationSpringConfig?: SpringConfig
  /** The tab's page. */
  children: ReactNode
}

/** The page of a tab, and those that slide in over it and over the tab bar. */
export function PageSlides({
  root,
  pagePath = root,
  slides,
  address,
  onLastClosed,
  children,
  ...nav
}: Props) {
  const { t } = useTranslation()
  const { location } = useRouter()
  const { isInteractive } = useQuillmarPage()
  const addressed = findAt(address ?? location.pathname, root, slides)
  // The slides that can be rendered. Each keeps its parameters while it slides out or is below another one.
  const [known, setKnown] = useState<readonly KnownSlide[]>(() =>
    slides.filter(({ path }) => !path).map((slide) => ({ id: slide.id, slide, params: {} })),
  )
  if (addressed && !known.some(({ id }) => id === addressed.id)) setKnown([...known, addressed])
  // People who come from another page find the slides already in place.
  const [isAnimated, setIsAnimated] = useState(true)

  const [contents] = useState(() => slides.map(({ Content }) => Content))
  usePreload(contents, PRELOAD_AFTER_MS)

  const renderContent = (
    { slide: { Content, title, englishTitle, isList }, params }: KnownSlide,
    close: () => void,
  ) => (
    <UINavPane title={title ? t(title) : (englishTitle ?? '')} onClickBack={close} scrollable={!isList}>
      <Content {...params} close={close} />
    </UINavPane>
  )
  return (
    <UINav
      {...nav}
      disableAnimations={!isAnimated}
      enableSwipebackOnSlides={!onLastClosed}
      // Back presses only count while this tab's page is in front.
      enableHardwareBack={isInteractive}
    >
      <UINavSlides>
        {known.map((slide) => (
          <UINavSlide
            key={slide.id}
            slideId={slide.id}
            followsAddress={hasAddress(slide.id)}
            keptWith={known.find(({ slide: { id } }) => id === slide.slide.preparedBy)?.id}
            onOpen={() => setIsAnimated(true)}
            onHidden={({ activeSlide }) => {
              setIsAnimated(true)
              if (!activeSlide) setKnown((known) => known.filter(({ id }) => !hasAddress(id)))
            }}
          >
            {({ hideSlide }) => renderContent(slide, () => hideSlide(slide.id))}
          </UINavSlide>
        ))}
      </UINavSlides>
      <UINavOutlet>
        {() => (
          <div className={styles.root}>
            {children}
            <PageExitButton />
            <AddressSync
              pagePath={pagePath}
              addressed={addressed?.id}
              onLastClosed={onLastClosed}
              onArrival={() => setIsAnimated(false)}
            />
          </div>
        )}
      </UINavOutlet>
    </UINav>
  )
}
