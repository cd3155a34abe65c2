/** How addresses outside the main app begin. The main app's own are in `routePatterns`. */
export const RouteSegment = {
  public: 'public',
  embed: 'embed',
  oauth: 'oauth',
  discover: 'discover',
} as const
