/** The attribution service. Its event tells the app where the link leads that has opened it. */
export const AppsFlyerPlugin = () => ({
  initSDK: () => ({ res: 'Success' }),
})
