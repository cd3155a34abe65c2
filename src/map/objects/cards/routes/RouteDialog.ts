/** What can open over the card of a route. */
export type RouteDialog = 'info' | 'actions' | 'instructions'
