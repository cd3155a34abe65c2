/** What a site needs that shows the 3D map. `.env.backend` tells it the app. */
export const TILE_ACCESS = {
  /** Whoever doesn't send this gets no settings. */
  authorization: 'made-up-tile-key',
  /** Part of what the addresses of bundles are signed with. */
  signingKey: '3f1c0a7be2d94586af0e6b7d21c8935e4a6f7b10',
}
