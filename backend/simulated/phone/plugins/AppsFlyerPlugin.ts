/** The attribution service, which tells the app where the link leads that has opened it. */
export const AppsFlyerPlugin = () => ({
  initSDK: () => ({ res: 'Success' }),
})
