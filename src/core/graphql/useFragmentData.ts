import { useMemo } from 'react'
import type { useFragment } from 'react-relay'
import { type GraphQLTaggedNode, getFragment, getSelector } from 'relay-runtime'
import { useStoreData } from './useStoreData'

/**
 * Reads a component's fragment. It takes the place of Relay's `useFragment`, which draws a component with holes when
 * another operation has left some. A new component whose data is not whole yet waits behind the nearest `Suspense`.
 */
export const useFragmentData = ((fragment: GraphQLTaggedNode, ref: unknown) =>
  useStoreData(useMemo(() => getSelector(getFragment(fragment), ref), [fragment, ref]))) as typeof useFragment
