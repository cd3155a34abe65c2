import { useMemo } from 'react'
import type { useFragment } from 'react-relay'
import { type GraphQLTaggedNode, getFragment, getSelector } from 'relay-runtime'
import { useStoreData } from './useStoreData'

const NO_RECORDS: readonly unknown[] = []

/**
 * Reads a component's fragment. Replaces Relay's `useFragment`, which draws a component with missing data when another
 * operation has loaded fewer fields of a record. Here, the page stays as it is until everything is there.
 */
export const useFragmentData = ((fragment: GraphQLTaggedNode, ref: unknown) => {
  const selector = useMemo(() => getSelector(getFragment(fragment), ref), [fragment, ref])
  return useStoreData(selector) ?? (Array.isArray(ref) ? NO_RECORDS : null)
}) as typeof useFragment
