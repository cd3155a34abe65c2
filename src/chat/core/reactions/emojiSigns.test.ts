import data, { type EmojiMartData } from '@emoji-mart/data'
import { expect, it } from 'vitest'
import { getEmojiSign } from './getEmojiSign'

const { emojis, aliases } = data as EmojiMartData

it('knows every emoji that the picker offers; run with -u after an update of its data', async () => {
  const signs = Object.values(emojis).map(({ id, skins }) => [id, skins[0]!.native])
  const others = Object.entries(aliases).flatMap(([alias, id]) =>
    alias in emojis || !emojis[id] ? [] : [[alias, emojis[id].skins[0]!.native]],
  )
  const table = Object.fromEntries([...signs, ...others])
  await expect(`${JSON.stringify(table, null, 2)}\n`).toMatchFileSnapshot('./emojiSigns.json')
})

it('gives every emoji its skin tone', () => {
  const wrong = Object.values(emojis).flatMap(({ id, skins }) =>
    skins.flatMap(({ native }, index) => {
      const name = index ? `:${id}::skin-tone-${index + 1}:` : `:${id}:`
      return getEmojiSign(name) === native ? [] : name
    }),
  )
  expect(wrong).toEqual([])
})

it.each([
  ['heart', '❤️'],
  [':not_yet_known:', ''],
  ['Nobody likes you', ''],
  ['constructor', ''],
  ['', ''],
])('reads the name "%s" from another client as "%s"', (name, sign) => expect(getEmojiSign(name)).toBe(sign))
