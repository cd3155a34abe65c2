import { type ReactNode, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { usePan } from '@/ui/gestures/usePan'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import styles from './ExpandedPostLayout.module.css'
import { PostGrowth, type PostParts } from './PostGrowth'

/** A finger that has pulled the post down farther than this closes it. */
const CLOSING_PULL_PX = 130

export interface PostSlots {
  picture: ReactNode
  /** On the picture's lower edge. */
  pictureButtons: ReactNode
  words: ReactNode
  /** Stays below the text while that scrolls. */
  footer: ReactNode
  closeButton: ReactNode
}

interface Props extends PostSlots {
  /** The small picture that the post grows out of, and shrinks back into. */
  thumbnail: RefObject<HTMLElement | null>
  close: () => void
}

/** An open post. It follows a finger that pulls it down. */
export function ExpandedPostLayout({ thumbnail, close, ...slots }: Props) {
  const isOpen = useIsLayerOpen()
  const post = useRef<HTMLDivElement>(null)
  const scroller = useRef<HTMLDivElement>(null)
  const parts = useRef<Partial<PostParts>>({})
  const growth = useRef<PostGrowth>(null)

  const move = useEffectEvent(() => {
    growth.current ??= new PostGrowth(post.current!, parts.current as PostParts, thumbnail.current!)
    // To fly to its card, the picture has to leave the scroll area. Everything stays in its scrolled position.
    scroller.current!.style.setProperty('--scrolled', `${scroller.current!.scrollTop}px`)
    scroller.current!.scrollTop = 0
    growth.current.moveTo(isOpen)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the post moves when it opens or closes
  useLayoutEffect(() => move(), [isOpen])

  useLayoutEffect(() => {
    const picture = thumbnail.current!
    picture.style.visibility = 'hidden'
    return () => {
      picture.style.visibility = ''
    }
  }, [thumbnail])

  usePan(post, {
    gestureName: 'expanded-post-gesture',
    direction: 'y',
    isEnabled: isOpen,
    onStart({ deltaY }) {
      if (deltaY < 0 || scroller.current!.scrollTop > 0) return false
      growth.current!.hold()
    },
    onMove: ({ deltaY }) => growth.current!.pull(deltaY),
    onEnd: ({ deltaY }) => (deltaY > CLOSING_PULL_PX ? close() : growth.current!.moveTo(true)),
  })

  const asPart = (name: keyof PostParts) => ({
    className: styles[name],
    ref: (element: HTMLDivElement | null) => {
      if (element) parts.current[name] = element
    },
  })
  return (
    <div ref={post} className={styles.post}>
      <div {...asPart('background')} />
      <div ref={scroller} className={styles.scroller}>
        <div {...asPart('picture')}>
          {slots.picture}
          <div {...asPart('pictureButtons')}>{slots.pictureButtons}</div>
        </div>
        <div className={styles.wordsFrame}>
          <div {...asPart('words')}>{slots.words}</div>
        </div>
      </div>
      <div {...asPart('footer')}>{slots.footer}</div>
      <div {...asPart('closeButton')}>{slots.closeButton}</div>
    </div>
  )
}
