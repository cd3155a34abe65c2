/** Where the addresses begin that are none of the main app's, whose own are in `routePatterns`. */
export const RouteSegment = {
  public: 'public',
  embed: 'embed',
  oauth: 'oauth',
  discover: 'discover',
} as const
