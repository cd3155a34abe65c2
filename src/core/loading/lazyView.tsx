import { type ComponentProps, type ComponentType, use } from 'react'
import { countNetworkRecoveries } from '../http/networkRecoveries'
import { TimeMs } from '../time/TimeMs'
import { loadWithRetry } from './loadWithRetry'

/**
 * For a component that people wait for: the `Suspense` around it shows its spinner while the code loads, for at least
 * 300 ms. If nothing needs to fill its place, use `lazyPart`, which appears as soon as its code is there.
 *
 * The code loads when the view is first drawn, or earlier if `preload` is called. A failed download is tried again,
 * then the page reloads once. If that fails, too, the error reaches the error boundary around the view.
 */
// biome-ignore lint/suspicious/noExplicitAny: a view has any props
export function lazyView<Module extends { default: ComponentType<any> }>(load: () => Promise<Module>) {
  let loaded: Module | undefined
  let loading: Promise<Module> | undefined
  /** When the download has failed: how often the network had come back before it began. */
  let failedAfter = Infinity
  const start = () => {
    const networkRecoveries = countNetworkRecoveries()
    failedAfter = Infinity
    const started: Promise<Module> = loadWithRetry(load).then(
      (module) => {
        loaded = module
        return module
      },
      (error) => {
        failedAfter = networkRecoveries
        // The error boundary reads the failure from this promise. Later attempts load the code again.
        setTimeout(() => {
          if (loading === started) loading = undefined
        }, TimeMs.SECOND)
        throw error
      },
    )
    return started
  }
  const preload = () => {
    if (!loading || countNetworkRecoveries() > failedAfter) loading = start()
    return loading
  }
  // Unlike React's own `lazy`, this draws at once if the code is there. After a fallback, even an empty one, React
  // waits 300 ms.
  // biome-ignore lint/correctness/noComponentHookFactories: each view is made once, with its module
  const LazyView = (props: ComponentProps<Module['default']>) => {
    // React treats a promise with these two fields as settled.
    const marks = loaded && { status: 'fulfilled' as const, value: loaded }
    const { default: Screen } = use(Object.assign(preload(), marks))
    return <Screen {...props} />
  }
  return Object.assign(LazyView, { preload })
}
