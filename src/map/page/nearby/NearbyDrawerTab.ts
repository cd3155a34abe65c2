/** What the list of what is near shows. */
export type NearbyDrawerTab = 'pois' | 'posts' | 'routes'
