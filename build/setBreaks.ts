import { loadDefaultJapaneseParser } from 'budoux'

const parser = loadDefaultJapaneseParser()

/** Tags, and placeholders for values. */
const FIXED = /(<[^>]+>|\{\{[^}]+\}\})/

/** Japanese has no spaces between words, so browsers break it anywhere. This puts invisible spaces between phrases. */
const splitPhrases = (text: string) =>
  text
    .split(FIXED)
    .map((part) => (FIXED.test(part) ? part : parser.parse(part).join('\u200b')))
    .join('')

/** In Czech and Polish, a one-letter word must not end a line. */
const keepShortWords = (text: string) => text.replace(/(?<=^|[\s(„>])([aikosuvwz]) /gi, '$1\u00a0')

/** Thai words that are missing from browsers' dictionaries, or that browsers split next to certain others. */
const NEW_THAI_WORDS =
  'มีตอัป|คอมเมนต์|แชต|เช็กอิน|แอดมิน|เรียลไทม์|กลุ่ม|เรด|พาวเวอร์|สปอต|สติกเกอร์|เทรนเนอร์|ปักหมุด|ออฟไลน์|อัปโหลด|เมก้า|ไชนี่|สโตน|ทัวร์นาเมนต์|กติกา|กิจกรรม|ชุมชน|สถานที่|จุดรวมพล|พรุ่งนี้|เมื่อไหร่|อื่นๆ|เหรอ|มาสร้าง|มอนสเตอร์|สเปซบาร์|โคลส'

const newWords = new RegExp(NEW_THAI_WORDS, 'g')

/** The places where such a word meets another Thai word. */
const newWordEnds = new RegExp(`(?<=[ก-๎])(?=${NEW_THAI_WORDS})|(?<=${NEW_THAI_WORDS})(?=[ก-ฮเ-ไ])`, 'g')

const thaiLetters = new Intl.Segmenter('th', { granularity: 'grapheme' })

/**
 * Browsers use a dictionary to find where Thai words end. For words that it lacks, an invisible joiner keeps the
 * letters together, and an invisible space keeps the dictionary from taking them for part of the word beside them.
 */
const keepNewWords = (text: string) =>
  text
    .replace(newWordEnds, '\u200b')
    .replace(newWords, (word) =>
      Array.from(thaiLetters.segment(word), ({ segment }) => segment).join('\u2060'),
    )

/** The first parts of long words that are wider than a title on a small phone. */
const FIRST_PARTS = {
  de: /(datenschutz|freundschafts|gruppen|kanal|moderations|nachrichten|nutzungs)(?=\p{L}{7})/giu,
  nl: /(achtergrond|gebruiks|kanaal|locatie|meldings|vrienden)(?=\p{L}{7})/giu,
  no: /(bekreftelses|kanal|meldings|personvern|varsel|venne)(?=\p{L}{7})/giu,
  sv: /(användar|integritets|kanal|meddelande|notis)(?=\p{L}{6})/giu,
}

/** Lets such a word break after its first part, with a hyphen. */
const splitLongWords = (language: keyof typeof FIRST_PARTS) => (text: string) =>
  text
    .split(FIXED)
    .map((part) => (FIXED.test(part) ? part : part.replace(FIRST_PARTS[language], '$1\u00ad')))
    .join('')

const RULES: Partial<Record<string, (text: string) => string>> = {
  cs: keepShortWords,
  de: splitLongWords('de'),
  ja: splitPhrases,
  nl: splitLongWords('nl'),
  no: splitLongWords('no'),
  pl: keepShortWords,
  sv: splitLongWords('sv'),
  th: keepNewWords,
}

/** Lets a text's lines break only where readers of the language expect it. */
export const setBreaks = (text: string, language: string): string => RULES[language]?.(text) ?? text
