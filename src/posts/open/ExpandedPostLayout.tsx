import { type ReactNode, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { usePan } from '@/ui/gestures/usePan'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import styles from './ExpandedPostLayout.module.css'
import { PostGrowth, type PostParts } from './PostGrowth'

/** A finger that has pulled the post down farther than this closes it. */
const CLOSING_PULL_PX = 130

export interface PostSlots {
  picture: ReactNode
  /** Lies over the picture's lower edge. */
  pictureButtons: ReactNode
  words: ReactNode
  /** Stays below the words while they scroll. */
  footer: ReactNode
  closeButton: ReactNode
}

interface Props extends PostSlots {
  /** The small picture out of which the post grows, and into which it shrinks. */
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
  /** How far the post was pulled already when the finger took hold of it. */
  const heldAt = useRef(0)

  const setMoving = (isMoving: boolean) => post.current!.toggleAttribute('data-moving', isMoving)

  const move = useEffectEvent(() => {
    growth.current ??= new PostGrowth(post.current!, parts.current as PostParts, thumbnail.current!)
    // To fly to its card, the picture has to leave the scroll area, from where it has been scrolled to.
    parts.current.picture!.style.marginTop = `${-scroller.current!.scrollTop}px`
    scroller.current!.scrollTop = 0
    setMoving(true)
    post.current!.toggleAttribute('data-open', isOpen)
    growth.current.moveTo(isOpen, () => isOpen && setMoving(false))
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
      heldAt.current = growth.current!.hold()
      setMoving(true)
    },
    onMove: ({ deltaY }) => growth.current!.pullTo(heldAt.current + deltaY),
    onEnd({ deltaY }) {
      if (deltaY > CLOSING_PULL_PX) close()
      else growth.current!.moveTo(true, () => setMoving(false))
    },
  })

  const place = (name: keyof PostParts) => ({
    className: styles[name],
    ref: (element: HTMLDivElement | null) => {
      if (element) parts.current[name] = element
    },
  })
  return (
    <div ref={post} className={styles.post}>
      <div {...place('background')} />
      <div ref={scroller} className={styles.scroller}>
        <div {...place('picture')}>
          {slots.picture}
          <div {...place('pictureButtons')}>{slots.pictureButtons}</div>
        </div>
        <div className={styles.wordsFrame}>
          <div {...place('words')}>{slots.words}</div>
        </div>
      </div>
      <div {...place('footer')}>{slots.footer}</div>
      <div {...place('closeButton')}>{slots.closeButton}</div>
    </div>
  )
}
