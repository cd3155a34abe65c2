// Exports only the parts of `relay-runtime` that the app and `react-relay` use. The package's own entry file loads all
// of it. The build doesn't notice if `react-relay` reads a name that is missing here, so check for such names when
// `build/reactRelay.js` exports more.
import GraphQLTag from 'relay-runtime/lib/query/GraphQLTag.js'
import createRelayContext from 'relay-runtime/lib/store/createRelayContext.js'
import RelayModernOperationDescriptor from 'relay-runtime/lib/store/RelayModernOperationDescriptor.js'
import RelayModernSelector from 'relay-runtime/lib/store/RelayModernSelector.js'
import RelayStoreUtils from 'relay-runtime/lib/store/RelayStoreUtils.js'

export { default as ConnectionHandler } from 'relay-runtime/lib/handlers/connection/ConnectionHandler.js'
export { default as applyOptimisticMutation } from 'relay-runtime/lib/mutations/applyOptimisticMutation.js'
export { default as commitLocalUpdate } from 'relay-runtime/lib/mutations/commitLocalUpdate.js'
export { default as commitMutation } from 'relay-runtime/lib/mutations/commitMutation.js'
export { default as Network } from 'relay-runtime/lib/network/RelayNetwork.js'
export { default as QueryResponseCache } from 'relay-runtime/lib/network/RelayQueryResponseCache.js'
export { default as fetchQuery } from 'relay-runtime/lib/query/fetchQuery.js'
export { default as Environment } from 'relay-runtime/lib/store/RelayModernEnvironment.js'
export { default as Store } from 'relay-runtime/lib/store/RelayModernStore.js'
export { default as RecordSource } from 'relay-runtime/lib/store/RelayRecordSource.js'
export { default as readInlineData } from 'relay-runtime/lib/store/readInlineData.js'
export { default as recycleNodesInto } from 'relay-runtime/lib/util/recycleNodesInto.js'

export const { getFragment, getRequest, graphql } = GraphQLTag
export const { createOperationDescriptor } = RelayModernOperationDescriptor
export const { getSelector } = RelayModernSelector
export const { ROOT_ID, ROOT_TYPE } = RelayStoreUtils
export const __internal = { createRelayContext }
