import cs from '@emoji-mart/data/i18n/cs.json'
import de from '@emoji-mart/data/i18n/de.json'
import es from '@emoji-mart/data/i18n/es.json'
import fr from '@emoji-mart/data/i18n/fr.json'
import it from '@emoji-mart/data/i18n/it.json'
import ja from '@emoji-mart/data/i18n/ja.json'
import ko from '@emoji-mart/data/i18n/ko.json'
import nl from '@emoji-mart/data/i18n/nl.json'
import pl from '@emoji-mart/data/i18n/pl.json'
import pt from '@emoji-mart/data/i18n/pt.json'
import zh from '@emoji-mart/data/i18n/zh.json'
import hi from './emoji-texts/hi.json'
import id from './emoji-texts/id.json'
import no from './emoji-texts/no.json'
import sv from './emoji-texts/sv.json'
import th from './emoji-texts/th.json'
import zhTW from './emoji-texts/zh-TW.json'

/** The emoji picker's own texts, by the name of the app's text file. English ones are built into the picker. */
export const EMOJI_PICKER_LOCALES: Readonly<Record<string, object>> = {
  cs,
  de,
  es,
  fr,
  hi,
  id,
  it,
  ja,
  ko,
  nl,
  no,
  pl,
  pt,
  sv,
  th,
  'zh-CN': zh,
  'zh-TW': zhTW,
}
