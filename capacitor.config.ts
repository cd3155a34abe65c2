/** Settings that `npx @capacitor/cli@8 sync` copies into the phone's project, together with the built pages. */
export default {
  appId: 'example.quillmar.app',
  appName: 'Quillmar',
  webDir: 'dist',
  plugins: {
    // The app hides the splash screen when it has something to show.
    SplashScreen: { launchAutoHide: false },
    // The app is light even on phones in dark mode, where the clock would otherwise be white on white.
    StatusBar: { style: 'LIGHT' },
    SystemBars: { style: 'LIGHT' },
    CapacitorUpdater: {
      // The app asks its own backend for updates, and decides when to install them.
      autoUpdate: false,
      // In seconds. On iPhones, the whole download of about 11 MB has to finish within this time.
      responseTimeout: 300,
      statsUrl: '',
      // With this key, the phone rejects updates that were not signed with the matching private key.
      publicKey: process.env.QUILLMAR_BUNDLE_PUBLIC_KEY,
    },
  },
}
