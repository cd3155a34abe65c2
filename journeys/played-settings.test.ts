import { expect, journey } from './journey'
import { openInGame, openOnPhone } from './played'

journey('x', async ({ page }) => {
  const t = Date.now()
  await openOnPhone(page, 'ios', { permissions: { camera: 'denied' } }, '/clubs?x=a%2Bb')
  console.log(Date.now() - t, page.url())
  console.log(
    await page.evaluate(() => [
      (window as any).Capacitor.getPlatform(),
      window.playedPhone!.calls,
      window.playedPhone!.state.permissions,
    ]),
  )
  await openInGame(page, 'MRL', { host: 'ios' }, '/clubs?x=a%2Bb')
  console.log(Date.now() - t, page.url())
})
