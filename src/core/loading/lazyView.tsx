import { type ComponentProps, type ComponentType, use } from 'react'
import { addressWithHostKeys } from '@/core/host/addressWithHostKeys'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'

type Load<View> = () => Promise<{ default: View }>

const RELOADED_AT = 'reloadedForMissingCodeAt'

/** After a deploy the files of the running version may be gone. A new page asks for those that are there. */
function reloadOnce(): boolean {
  // Nothing would come in place of this page.
  if (!navigator.onLine) return false
  try {
    const reloadedAt = Number(sessionStorage.getItem(RELOADED_AT))
    if (Date.now() - reloadedAt < TimeMs.MINUTE) return false
    sessionStorage.setItem(RELOADED_AT, String(Date.now()))
  } catch {
    // Without a memory the page might reload for ever.
    return false
  }
  const { pathname, search } = window.location
  window.location.replace(addressWithHostKeys(pathname, search))
  return true
}

async function loadPatiently<View>(load: Load<View>): Promise<{ default: View }> {
  try {
    return await load().catch(() => delay(TimeMs.SECOND).then(load))
  } catch (error) {
    // The page is about to go: nothing more is drawn.
    if (reloadOnce()) return new Promise(() => {})
    throw error
  }
}

/**
 * A screen whose code comes when it is first drawn, or earlier when `loadAhead` is called. A failed download is
 * tried again, then the page reloads once; what fails even so reaches the error boundary around the screen.
 */
// biome-ignore lint/suspicious/noExplicitAny: a view has any props
export function lazyView<View extends ComponentType<any>>(load: Load<View>) {
  let loaded: { default: View } | undefined
  let loading: Promise<{ default: View }> | undefined
  const loadAhead = () => {
    loading ??= loadPatiently(load).then(
      (module) => {
        loaded = module
        return module
      },
      (error) => {
        // The error boundary reads the failure from this promise. Whoever tries again later loads again.
        setTimeout(() => {
          loading = undefined
        }, TimeMs.SECOND)
        throw error
      },
    )
    return loading
  }
  // Unlike React's own `lazy`, this draws at once when the code is there. After a fallback, be it an empty one,
  // React waits 300 ms.
  // biome-ignore lint/correctness/noComponentHookFactories: each view is made once, with its module
  const LazyView = (props: ComponentProps<View>) => {
    // React takes a promise that is marked like this for settled.
    const marks = loaded && { status: 'fulfilled' as const, value: loaded }
    const { default: Screen } = use(Object.assign(loadAhead(), marks))
    return <Screen {...props} />
  }
  return Object.assign(LazyView, { loadAhead })
}
