import { lazyPart } from '@/core/loading/lazyPart'

/** Waits for the code of all cards, because a card that appeared later would push the others down. */
export const MorlettaSections = lazyPart(async () => {
  const [sections, { loadCards }] = await Promise.all([import('./MorlettaSections'), import('./lazyCards')])
  await loadCards()
  return sections
})
