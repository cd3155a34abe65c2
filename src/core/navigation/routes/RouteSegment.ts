/** The first segment of addresses outside the main app. The main app's own paths are in `routePatterns`. */
export const RouteSegment = {
  public: 'public',
  embed: 'embed',
  oauth: 'oauth',
  discover: 'discover',
} as const
