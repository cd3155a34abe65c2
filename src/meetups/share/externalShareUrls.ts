import type { ExternalShareTarget } from '@/chat/share/ExternalShareTarget'
import { OUTSIDE_SITES } from '@/core/tables/outsideSites'
import { mergeQuery } from '@/core/url/query'

/** The URLs that open other apps with a link to send. */
export const EXTERNAL_SHARE_URLS: Record<Exclude<ExternalShareTarget, 'COPY'>, (link: string) => string> = {
  WHATSAPP: (link) => `${OUTSIDE_SITES.whatsApp}/?${mergeQuery({ text: link })}`,
  LINE: (link) => `${OUTSIDE_SITES.line}/lineit/share?${mergeQuery({ url: link })}`,
  TELEGRAM: (link) => `${OUTSIDE_SITES.telegram}/share/url?${mergeQuery({ url: link })}`,
  // iPhones need the "&" before the text, and Android doesn't mind it.
  SMS: (link) => `sms:?&${mergeQuery({ body: link })}`,
}
