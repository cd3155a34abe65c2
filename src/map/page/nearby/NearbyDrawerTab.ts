/** The tabs of the list of what is nearby. */
export type NearbyDrawerTab = 'pois' | 'posts' | 'routes'
