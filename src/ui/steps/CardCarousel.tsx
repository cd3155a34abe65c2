import { Children, type ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import { UISpacer } from '../text/UISpacer'
import styles from './CardCarousel.module.css'
import slides from './slides.module.css'
import { type SlideOptions, useSlides } from './useSlides'

interface CardsProps {
  cards: ReactNode[]
  initialCardIndex?: number
  /** How many cards are visible at once. Slightly more than one shows the edges of the neighbours. */
  slidesPerView?: number
  /** Shows a row of bullets below the cards, one for each. */
  showPaginationControls?: boolean
  handleSlideChange?: (index: number) => void
  /** Settings of Swiper that override the carousel's own. */
  carouselOptions?: SlideOptions
}

const Cards = ({
  cards,
  initialCardIndex = 0,
  slidesPerView = 1.1,
  showPaginationControls = true,
  handleSlideChange,
  carouselOptions,
}: CardsProps) => {
  const { t } = useTranslation()
  const { frame, trackStyle, activeIndex, slideTo } = useSlides(
    {
      initialSlide: Math.max(0, initialCardIndex),
      speed: 200,
      centeredSlides: true,
      slidesPerView,
      spaceBetween: 12,
      ...carouselOptions,
    },
    { onChange: carouselOptions?.on?.slideChange ? undefined : handleSlideChange },
  )
  return (
    <div className={styles.cards}>
      <div
        ref={frame}
        className={classNames(slides.frame, slides.movable)}
        // The browser scrolls to a card that takes the focus. Here the cards move instead.
        onScroll={({ currentTarget }) => {
          currentTarget.scrollLeft = 0
        }}
      >
        <ul className={slides.track} style={trackStyle}>
          {cards.map((card, index) => (
            <li
              // biome-ignore lint/suspicious/noArrayIndexKey: a card is known by its place
              key={`slide:${index}`}
              className={slides.slide}
              onFocus={({ target }) => target.matches(':focus-visible') && slideTo(index)}
            >
              {card}
            </li>
          ))}
        </ul>
      </div>
      {showPaginationControls && cards.length > 1 && (
        <>
          <UISpacer h={12} />
          <div className={styles.bullets}>
            {cards.map((_, index) => (
              <button
                // biome-ignore lint/suspicious/noArrayIndexKey: a bullet is known by its place
                key={index}
                type="button"
                aria-label={t('CARD_OF_TOTAL', { card: index + 1, total: cards.length })}
                aria-current={index === activeIndex || undefined}
                className={styles.bullet}
                onClick={() => slideTo(index)}
              />
            ))}
          </div>
        </>
      )}
    </div>
  )
}

interface Props extends Omit<CardsProps, 'cards'> {
  /** One entry for each card. */
  children: ReactNode
}

/** A row of cards to swipe through. When the cards change, give it a new `key` to begin at the first one again. */
export function CardCarousel({ children, ...cardsProps }: Props) {
  const cards = Children.toArray(children)
  return cards.length > 0 && <Cards {...cardsProps} cards={cards} />
}
