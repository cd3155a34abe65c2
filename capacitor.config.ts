/** What the phone's project takes over with each copy of the built pages: `npx @capacitor/cli@8 sync`. */
export default {
  appId: 'example.quillmar.app',
  appName: 'Quillmar',
  webDir: 'dist',
  plugins: {
    // The app hides it when it has something to show.
    SplashScreen: { launchAutoHide: false },
    // The app is light, also on phones that are dark. Their clock would be white on white.
    StatusBar: { style: 'LIGHT' },
    SystemBars: { style: 'LIGHT' },
    CapacitorUpdater: {
      // The app asks its own backend for new pages, and decides when they take the place of the old ones.
      autoUpdate: false,
      // Seconds. On iPhones, the whole download has to come within them, some 11 MB.
      responseTimeout: 300,
      statsUrl: '',
      // With this key, the phone refuses pages that were not signed with its private half.
      publicKey: process.env.QUILLMAR_BUNDLE_PUBLIC_KEY,
    },
  },
}
