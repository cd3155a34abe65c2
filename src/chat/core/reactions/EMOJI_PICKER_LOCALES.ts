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
import ru from '@emoji-mart/data/i18n/ru.json'
import tr from '@emoji-mart/data/i18n/tr.json'
import zh from '@emoji-mart/data/i18n/zh.json'

/** The emoji picker's own texts, by the app's language. In all others, it speaks English. */
export const EMOJI_PICKER_LOCALES: Readonly<Record<string, object>> = {
  cs,
  de,
  es,
  fr,
  it,
  ja,
  ko,
  nl,
  pl,
  pt,
  ru,
  tr,
  'zh-CN': zh,
}
