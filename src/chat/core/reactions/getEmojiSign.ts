import emojiSigns from './emojiSigns.json' with { type: 'json' }

/** From light to dark: the skin tones 2 to 6. */
const TONES = ['🏻', '🏼', '🏽', '🏾', '🏿']

/** All signs that take a skin tone, except the joined hands of people holding hands. */
const SKIN = /\u200d🤝|(\p{Emoji_Modifier_Base})\ufe0f?/gu

/**
 * Finds an emoji by its short code, such as ":wave:", "wave" or ":wave::skin-tone-3:". Returns nothing for one that
 * only newer clients know, and for any other text: below somebody else's message, nobody could report it.
 */
export function getEmojiSign(name: string): string {
  const [code = '', tone = ''] = name.split(':').filter(Boolean)
  if (!Object.hasOwn(emojiSigns, code)) return ''
  const sign = emojiSigns[code as keyof typeof emojiSigns]
  const colour = TONES[Number(tone.replace('skin-tone-', '')) - 2]
  return colour ? sign.replace(SKIN, (all, skin) => (skin ? skin + colour : all)) : sign
}
