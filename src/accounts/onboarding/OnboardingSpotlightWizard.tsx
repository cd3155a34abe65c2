import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { LayerLevelContext } from '@/core/navigation/back/LayerLevelContext'
import { UIImage } from '@/ui/images/UIImage'
import { AppRootPortal } from '@/ui/layers/AppRootPortal'
import { takeLostFocus } from '@/ui/layers/takeLostFocus'
import { useModalLayer } from '@/ui/layers/useModalLayer'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { UIWizard, type WizardHandle } from '@/ui/steps/UIWizard'
import { CalendarPicture } from './CalendarPicture'
import { OnboardingSpotlightCard } from './OnboardingSpotlightCard'
import styles from './OnboardingSpotlightWizard.module.css'
import { OnboardingWelcomeDialog } from './OnboardingWelcomeDialog'
import gameIcons from './pictures/game-icon-group.svg?no-inline'
import mapFlare from './pictures/map-flare-center-icon.svg?no-inline'
import { SPOTLIGHT_ID_ATTRIBUTE } from './SPOTLIGHT_ID_ATTRIBUTE'
import { SpotlightOverlay } from './SpotlightOverlay'
import { useHasBeenUncovered } from './useHasBeenUncovered'

interface Step {
  /** The `SPOTLIGHT_ID_ATTRIBUTE` of the element that the step explains. */
  target: string
  borderRadius: number
  /** Whether to scroll the element into view first. Not needed where it is fixed to the screen. */
  scrolls: boolean
  title: TextKey
  description: TextKey
  picture: ReactNode
}

const STEPS: readonly Step[] = [
  {
    target: 'spotlight-teamup',
    borderRadius: 18,
    scrolls: true,
    title: 'PLAY_WITH_OTHERS',
    description: 'TEAM_UP_WITH_OTHERS',
    picture: <CalendarPicture />,
  },
  {
    target: 'spotlight-map-toggle',
    borderRadius: 22,
    scrolls: true,
    title: 'VIEW_THE_MAP',
    description: 'SEE_WHAT_ACTIVITIES_ARE_AROUND',
    picture: <UIImage src={{ src: mapFlare, width: 128, height: 128 }} className={styles.picture} />,
  },
  {
    target: 'spotlight-tab-bar',
    borderRadius: 15,
    scrolls: false,
    title: 'SWAP_CHANNELS',
    description: 'CHANGE_WHATS_ON_YOUR_HOME_SCREEN',
    picture: <UIImage src={{ src: gameIcons, width: 222, height: 234 }} className={styles.picture} />,
  },
]

const SCROLL_MS = 750

/** Hidden pages can have an element with the same id, so this finds the visible one. */
const findTarget = (id: string) =>
  [...document.querySelectorAll<HTMLElement>(`[${SPOTLIGHT_ID_ATTRIBUTE}="${id}"]`)].find(
    (element) => element.getClientRects().length > 0,
  )

interface Props {
  isOpen: boolean
  /** Called when the person has gone through all steps. */
  onComplete: () => void
}

/** Shows a newcomer around: a welcome, then a card for each thing that it points at. */
export default function OnboardingSpotlightWizard(props: Props) {
  const isUncovered = useHasBeenUncovered()
  return (
    isUncovered && (
      <AppRootPortal>
        <Tour {...props} />
      </AppRootPortal>
    )
  )
}

function Tour({ isOpen, onComplete }: Props) {
  const { t } = useTranslation()
  const layer = useRef<HTMLDivElement>(null)
  const wizard = useRef<WizardHandle>(null)
  /** The current step. Undefined while the welcome dialog is open. */
  const [index, setIndex] = useState<number>()
  const [target, setTarget] = useState<HTMLElement>()
  const [hasFinishedScroll, setHasFinishedScroll] = useState(false)
  const step = index === undefined ? undefined : STEPS[index]
  const getLevel = useModalLayer(layer, layer, { isOpen })

  useEffect(() => {
    const found = step && findTarget(step.target)
    setTarget(found)
    if (!found || !step.scrolls) return
    found.scrollIntoView({ behavior: prefersReducedMotion() ? 'instant' : 'smooth', block: 'center' })
    const timer = setTimeout(() => setHasFinishedScroll(true), SCROLL_MS)
    return () => clearTimeout(timer)
  }, [step])

  useEffect(() => {
    // Nothing had the focus before the welcome dialog, so it returns it to nothing, and screen readers would be silent.
    if (index === 0) takeLostFocus(layer.current!.querySelector<HTMLElement>('[data-step]'))
  }, [index])

  const show = (next: number) => {
    if (next === STEPS.length) return onComplete()
    setIndex(next)
    wizard.current?.slideTo(next)
  }
  return (
    <div
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={step && t(step.title)}
      tabIndex={-1}
      className={styles.layer}
    >
      <UIFadeTransition show={isOpen}>
        {step && target && hasFinishedScroll ? (
          <SpotlightOverlay target={target} borderRadius={step.borderRadius} />
        ) : (
          <div className={styles.mask} />
        )}
        {step && (
          <div className={styles.cards}>
            <UIWizard ref={wizard} showBackButton={() => false} alignSlidesTo="bottom">
              {() =>
                STEPS.map(({ target, title, description, picture }, index) => (
                  <div key={target} className={styles.place}>
                    <OnboardingSpotlightCard
                      title={t(title)}
                      description={t(description)}
                      imageNode={picture}
                      onClickOk={() => show(index + 1)}
                    />
                  </div>
                ))
              }
            </UIWizard>
          </div>
        )}
      </UIFadeTransition>
      {/* Ignores back presses, which would otherwise act on the page beneath. */}
      <LayerLevelContext value={getLevel}>
        <HardwareBackRegistrar
          isActive={isOpen}
          priority={HARDWARE_BACK_PRIORITIES.dialogs}
          onHardwareBack={() => {}}
        />
      </LayerLevelContext>
      <OnboardingWelcomeDialog isOpen={isOpen && !step} onSubmit={() => show(0)} />
    </div>
  )
}
