import { useMemo } from 'react'
import { useFragment } from 'react-relay'
import { type GraphQLTaggedNode, getFragment, getSelector } from 'relay-runtime'
import { useWholeData } from './useWholeData'

/** Reads a component's fragment: `useFragment` of Relay, but without holes in the data. */
export const useFragmentData: typeof useFragment = (fragment: GraphQLTaggedNode, ref: unknown) => {
  const data = useFragment(fragment, ref as never)
  const selectors = useMemo(() => {
    const selector = getSelector(getFragment(fragment), ref)
    if (!selector) return []
    return selector.kind === 'PluralReaderSelector' ? selector.selectors : [selector]
  }, [fragment, ref])
  return useWholeData(data, selectors)
}
