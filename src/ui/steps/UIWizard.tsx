import { Keyboard } from '@capacitor/keyboard'
import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import { type ReactNode, type Ref, useContext, useEffect, useId, useImperativeHandle, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { isStandalone } from '@/core/platform/platform'
import { classNames } from '../classNames'
import { DialogTitleIdContext } from '../dialogs/DialogTitle'
import { canMoveFocus } from '../layers/canMoveFocus'
import { UIIcon } from '../text/UIIcon'
import slides from './slides.module.css'
import styles from './UIWizard.module.css'
import { useSlides } from './useSlides'

export interface WizardControls {
  /** The current step or, while the steps are moving, the one that comes in. */
  activeIndex: number
  goToSlide: (index: number) => void
  next: () => void
  prev: () => void
}

export interface WizardHandle {
  slideTo: (index: number) => void
  slideNext: () => void
  slidePrevious: () => void
}

interface Props {
  ref?: Ref<WizardHandle>
  /** Returns one entry for each step. */
  children: (controls: WizardControls) => ReactNode[]
  initialStep?: number
  /** Lets people swipe between the steps. */
  allowTouchMove?: boolean
  /** Shows a row of dots below the steps, one for each. */
  pager?: boolean
  /** By default, every step but the first has a back button. */
  showBackButton?: (activeIndex: number) => boolean
  /** Called instead of going to the previous step. */
  onClickBack?: (activeIndex: number, goToPrevious: () => void) => void
  renderBackBtn?: () => ReactNode
  /** The phone's back button does what the wizard's does. */
  enableHardwareBack?: boolean
  hardwareBackPriority?: number
  renderBackground?: (activeIndex: number) => ReactNode
  footer?: (controls: WizardControls) => ReactNode
  alignSlidesTo?: 'bottom'
  /** Keeps the back button clear of the phone's status bar. */
  respectSafeArea?: boolean
  className?: string
}

/** Leads through steps, one after the other. In a dialog, the title of the current step is the dialog's name. */
export function UIWizard({
  ref,
  children,
  initialStep = 0,
  allowTouchMove = false,
  pager,
  showBackButton = (index) => index > 0,
  onClickBack,
  renderBackBtn,
  enableHardwareBack = false,
  hardwareBackPriority = HARDWARE_BACK_PRIORITIES.dialogs,
  renderBackground,
  footer,
  alignSlidesTo,
  respectSafeArea,
  className,
}: Props) {
  const { t } = useTranslation()
  const root = useRef<HTMLDivElement>(null)
  const dialogTitleId = useContext(DialogTitleIdContext)
  const ownId = useId()
  const { frame, trackStyle, activeIndex, slideTo, slideBy } = useSlides(
    {
      initialSlide: initialStep,
      speed: 400,
      allowTouchMove,
      // Otherwise Swiper closes the keyboard on a tap on a button, which then moves away from the finger.
      noSwipingSelector: allowTouchMove ? undefined : '*',
    },
    {
      onArrive: () => {
        // Android refuses when no view has the focus. No keyboard is open then.
        if (isStandalone) Keyboard.hide().catch(() => {})
      },
    },
  )
  const next = () => slideBy(1)
  const prev = () => slideBy(-1)
  const controls = { activeIndex, goToSlide: slideTo, next, prev }
  useImperativeHandle(ref, () => ({ slideTo, slideNext: next, slidePrevious: prev }))

  const goBack = () => (onClickBack ? onClickBack(activeIndex, prev) : prev())

  // Moves the focus to the new step, as the old one is inert. A focus outside, such as in a dialog above, stays.
  const shownStep = useRef(activeIndex)
  useEffect(() => {
    if (shownStep.current === activeIndex) return
    shownStep.current = activeIndex
    const step = root.current!.querySelector<HTMLElement>(`[data-step="${activeIndex}"]`)
    const focused = document.activeElement
    const isHere = canMoveFocus() || root.current!.contains(focused)
    if (isHere && !step?.contains(focused)) step?.focus({ preventScroll: true })
  }, [activeIndex])

  const steps = children(controls)
  return (
    <>
      <HardwareBackRegistrar
        isActive={enableHardwareBack}
        priority={hardwareBackPriority}
        onHardwareBack={goBack}
      />
      <div ref={root} className={classNames(styles.wizard, className)}>
        {renderBackground && <div className={styles.background}>{renderBackground(activeIndex)}</div>}
        {showBackButton(activeIndex) && (
          <button
            type="button"
            aria-label={t('BACK')}
            className={classNames(styles.back, respectSafeArea && styles.safe)}
            onClick={goBack}
          >
            {renderBackBtn?.() ?? <UIIcon icon={chevronBack} size={26} color="dark" />}
          </button>
        )}
        <div ref={frame} className={classNames(slides.frame, allowTouchMove && slides.movable, styles.steps)}>
          <div className={slides.track} style={trackStyle}>
            {steps.map((step, index) => (
              <div
                // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place
                key={`slide:${index}`}
                className={slides.slide}
                inert={index !== activeIndex}
              >
                <div className={classNames(styles.step, alignSlidesTo === 'bottom' && styles.bottom)}>
                  <div tabIndex={-1} data-step={index} className={styles.content}>
                    <DialogTitleIdContext
                      value={dialogTitleId && (index === activeIndex ? dialogTitleId : `${ownId}${index}`)}
                    >
                      {step}
                    </DialogTitleIdContext>
                  </div>
                </div>
              </div>
            ))}
          </div>
        </div>
        {pager && (
          <div className={styles.pager} aria-hidden>
            {steps.map((_, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is known by its place
              <span key={index} className={classNames(styles.dot, index === activeIndex && styles.current)} />
            ))}
          </div>
        )}
        {footer && <div className={styles.footer}>{footer(controls)}</div>}
      </div>
    </>
  )
}
