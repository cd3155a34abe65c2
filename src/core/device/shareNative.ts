import { Share } from '@capacitor/share'
import { t } from '../i18n/useTranslation'

/** Phones say so in words, browsers by the error's name. "In progress" comes from a second tap. */
const isChoice = (error: unknown): boolean => /AbortError|cancel|in progress/.test(String(error))

/** Opens the phone's share sheet. Rejects when that is not possible, but not when the person closes it without sharing. */
export async function shareNative(
  title: string,
  text: string,
  url: string,
  dialogTitle = t('SHARE_TITLE'),
): Promise<void> {
  try {
    await Share.share({ title, text, url, dialogTitle })
  } catch (error) {
    if (!isChoice(error)) throw error
  }
}
