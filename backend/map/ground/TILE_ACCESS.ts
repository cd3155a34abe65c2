/** What a site needs to show the 3D map. The app reads it from `.env.backend`. */
export const TILE_ACCESS = {
  /** Requests without this get no settings. */
  authorization: 'made-up-tile-key',
  /** Part of what the addresses of bundles are signed with. */
  signingKey: '3f1c0a7be2d94586af0e6b7d21c8935e4a6f7b10',
}
