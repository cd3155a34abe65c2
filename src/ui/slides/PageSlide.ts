import type { ComponentType } from 'react'
import type { PathParam } from 'react-router'
import type { TextKey } from '@/core/i18n/TextKey'
import type { SlidePath } from '@/core/navigation/routes/routePatterns'

/** A page that slides in over a tab's own. */
export interface PageSlide {
  id: string
  /** Its path below the tab's own address, such as "/:clubId/feed". Without one, `showSlide(id)` opens it. */
  path?: SlidePath
  /** The content can replace this with `usePageTitle`. */
  title?: TextKey
  /** Takes the place of `title` on pages for developers, which are in English only. */
  englishTitle?: string
  /** The content scrolls by itself, as long lists do. */
  isList?: boolean
  /**
   * The id of the slide that leads to this one. While that slide is open, this one's content stays mounted: it shows at
   * once, and is unchanged when it opens again.
   */
  preparedBy?: string
  /** Gets the parameters of the path, and `close`. */
  // biome-ignore lint/suspicious/noExplicitAny: `pageSlide` checks the props against the path
  Content: ComponentType<any> & { preload(): Promise<unknown> }
}

type Parameters<Path extends string> = { [Name in PathParam<Path>]: string }

/** Describes a slide, and checks that its content takes the parameters of its path. */
export const pageSlide = <Path extends SlidePath = never>(
  slide: PageSlide & {
    path?: Path
    Content: ComponentType<Parameters<Path> & { close: () => void }>
  },
): PageSlide => slide
