import { useFragment } from 'react-relay/hooks'
import type { GraphQLTaggedNode } from 'relay-runtime'
import { useWholeData } from './useWholeData'

/** Reads a component's fragment: `useFragment` of Relay, but without holes in the data. */
export const useFragmentData: typeof useFragment = (fragment: GraphQLTaggedNode, ref: unknown) =>
  useWholeData(useFragment(fragment, ref as never))
