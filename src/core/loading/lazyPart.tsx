import { type ComponentProps, type ComponentType, createElement, memo, useEffect, useState } from 'react'
import { lazyView } from './lazyView'

/**
 * The usual way to load a component when it is needed: a dialog, a panel, what a page shows once its data is there.
 * Until its code has loaded, `Loading` or nothing is shown in its place.
 *
 * The code loads when the part is first drawn, or earlier if `preload` is called. If it fails to load, the error
 * reaches the error boundary around it.
 */
// biome-ignore lint/suspicious/noExplicitAny: a part has any props
export function lazyPart<Module extends { default: ComponentType<any> }>(
  load: () => Promise<Module>,
  Loading?: ComponentType,
) {
  const View = lazyView(load)
  let hasLoaded = false
  const preload = () =>
    View.preload().then((module) => {
      hasLoaded = true
      return module
    })
  // Most of a page is in such parts. Without `memo`, all of it would re-render when people leave the page or come back.
  const LazyPart = memo((props: ComponentProps<Module['default']>) => {
    const [isReady, setIsReady] = useState(hasLoaded)
    const [failure, setFailure] = useState<unknown>()
    useEffect(() => {
      preload().then(() => setIsReady(true), setFailure)
    }, [])
    // For the error boundary around it.
    if (failure) throw failure
    if (isReady) return createElement(View, props)
    return Loading ? <Loading /> : null
  })
  return Object.assign(LazyPart, { preload })
}
