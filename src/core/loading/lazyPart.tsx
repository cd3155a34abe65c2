import { type ComponentProps, type ComponentType, createElement, useEffect, useState } from 'react'
import { lazyView } from './lazyView'

/**
 * A part that the screen can do without for a moment, such as a dialog: nothing shows until its code has come. Then it
 * shows at once, where React holds a `lazyView` back for 300 ms. The code comes when the part is first drawn, or
 * earlier when `loadAhead` is called.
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
