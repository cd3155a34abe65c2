/** Which dialog of a route is open. */
export type RouteDialog = 'info' | 'actions' | 'instructions' | 'none'
