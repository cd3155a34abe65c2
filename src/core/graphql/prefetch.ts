import {
  createOperationDescriptor,
  type Environment,
  type GraphQLTaggedNode,
  getRequest,
  type OperationType,
} from 'relay-runtime'

/**
 * Sends a query before the component that needs it asks, which then finds the response there or on its way. If this
 * fails, the component sends the query again. The response is not written to the record store, since somebody else may
 * have signed in by then.
 */
export function prefetch<Query extends OperationType>(
  environment: Environment,
  query: GraphQLTaggedNode,
  variables: Query['variables'],
): void {
  const { request } = createOperationDescriptor(getRequest(query), variables)
  environment
    .getNetwork()
    .execute(request.node.params, request.variables, { metadata: { isPrefetch: true } })
    .subscribe({ error: () => {} })
}
