// Takes the place of two parts of `relay-runtime` that the app doesn't use and whose own code is large: fields that are
// computed on the device, and updatable fragments.

export class LiveResolverCache {
  invalidateDataIDs() {}
  unsubscribeFromLiveResolverRecords() {}
  invalidateResolverRecords() {}
}
