import emojiSigns from './emojiSigns.json' with { type: 'json' }

/** From light to dark: the skin tones 2 to 6. */
const TONES = ['🏻', '🏼', '🏽', '🏾', '🏿']

/** All signs that have a colour of skin, but for the hands of people who hold each other's. */
const SKIN = /\u200d🤝|(\p{Emoji_Modifier_Base})\ufe0f?/gu

/**
 * An emoji by its short code, such as ":wave:", "wave" or ":wave::skin-tone-3:". Empty for one that only newer clients know,
 * and for any other text: it would stand below somebody else's message, and nobody could report it.
 */
export function getEmojiSign(name: string): string {
  const [code = '', tone = ''] = name.split(':').filter(Boolean)
  if (!Object.hasOwn(emojiSigns, code)) return ''
  const sign = emojiSigns[code as keyof typeof emojiSigns]
  const colour = TONES[Number(tone.replace('skin-tone-', '')) - 2]
  return colour ? sign.replace(SKIN, (all, skin) => (skin ? skin + colour : all)) : sign
}
