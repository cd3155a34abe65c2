/** Keeps the last content clear of what the phone draws at the bottom edge of its screen. */
export const SafeAreaBottomSpacer = () => (
  <div style={{ flex: 'none', height: 'env(safe-area-inset-bottom, 0px)' }} />
)
