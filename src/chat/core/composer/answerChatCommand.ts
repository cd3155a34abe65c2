import { JS_VERSION } from '@/core/config/build'
import type { Translate } from '@/core/i18n/useTranslation'

/** Some texts are not messages, but commands to the app. Returns the answer, which only the person sees. */
export function answerChatCommand(text: string, t: Translate): string | undefined {
  switch (text.toLowerCase()) {
    case 'quillmar:love':
    case 'orvenda:love':
      return t('THANK_YOU_FOR_USING_ORVENDA')
    case '!quillmar:showmetheversion':
      return JS_VERSION || 'unknown'
  }
}
