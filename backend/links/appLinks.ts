import { escape as escapeHtml, invert, lowerCase } from 'es-toolkit'
import { DeepLinkQueryKey } from '../../src/core/navigation/deep-links/DeepLinkQueryKey'
import { smallPage } from '../site/smallPage'
import type { Subject } from '../subject'

const SHOP_LINKS = '<a href="/store/ios">App Store</a><a href="/store/android">Google Play</a>'

const KEY_NAMES = invert(DeepLinkQueryKey)

/** Where in the app a link leads, in the words of `DeepLinkQueryKey`. */
function describeTarget(url: string): string {
  const words = new URL(url).searchParams.get(DeepLinkQueryKey.BASE) ?? ''
  const target = new URLSearchParams(Buffer.from(words, 'base64').toString())
  const rows = Array.from(target, ([key, value]) => {
    const name = lowerCase(KEY_NAMES[key as keyof typeof KEY_NAMES] ?? key)
    return value && `<dt>${escapeHtml(name)}</dt><dd>${escapeHtml(value)}</dd>`
  }).join('')
  return rows && `<h2>Where it leads in the app</h2><dl>${rows}</dl>`
}

const drawShop = (phone: string, shop: string) => () =>
  smallPage(`Quillmar ${shop}`, `This page stands for the shop. There, ${phone} would install the app.`)

/** The shops, and the links that open an app. Their pages say what a phone would do. */
export const appLinks: Subject<null> = {
  createData: () => null,
  routes: {
    '/store/ios': drawShop('an iPhone', 'in the App Store'),
    '/store/android': drawShop('an Android phone', 'on Google Play'),
    '/link/test': ({ url }) =>
      smallPage(
        'A phone would open Quillmar here',
        'Without the app, it would show the shop first.',
        describeTarget(url) + SHOP_LINKS,
      ),
    '/link/game': () =>
      smallPage('A phone would open Morletta here', 'Without the game, it would show the shop first.'),
  },
}
