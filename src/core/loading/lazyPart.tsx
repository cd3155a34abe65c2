import { type ComponentProps, type ComponentType, createElement, useEffect, useState } from 'react'
import { lazyView } from './lazyView'

/**
 * The usual way to load a component when it is needed: a dialog, a panel, what a page shows once its data is there.
 * Nothing stands in its place until its code has come, and then it shows at once. Where people should see a spinner
 * meanwhile, take `lazyView`.
 *
 * The code comes when the part is first drawn, or earlier when `loadAhead` is called. What fails to load reaches the
 * error boundary around it.
 */
// biome-ignore lint/suspicious/noExplicitAny: a part has any props
export function lazyPart<Part extends ComponentType<any>>(load: () => Promise<{ default: Part }>) {
  const View = lazyView(load)
  let hasCome = false
  const loadAhead = () =>
    View.loadAhead().then(() => {
      hasCome = true
    })
  // biome-ignore lint/correctness/noComponentHookFactories: each part is made once, with its module
  const LazyPart = (props: ComponentProps<Part>) => {
    const [isHere, setIsHere] = useState(hasCome)
    const [failure, setFailure] = useState<unknown>()
    useEffect(() => {
      loadAhead().then(() => setIsHere(true), setFailure)
    }, [])
    // For the error boundary around it.
    if (failure) throw failure
    return isHere ? createElement(View, props) : null
  }
  return Object.assign(LazyPart, { loadAhead })
}
