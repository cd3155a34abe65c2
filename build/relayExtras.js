// Replaces the parts of `relay-runtime` that the app doesn't use and whose own code is large: fields computed on the
// device, updatable fragments, the `configs` of mutations, and `@catch` with `@throwOnFieldError`.

export class LiveResolverCache {
  invalidateDataIDs() {}
  unsubscribeFromLiveResolverRecords() {}
  invalidateResolverRecords() {}
}

/** Which fields have failed: none. */
export const buildErrorTrie = () => null
