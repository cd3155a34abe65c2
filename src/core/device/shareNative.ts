import { Share } from '@capacitor/share'
import { i18n } from '../i18n/i18n'

/** Phones say so in words, browsers by the error's name. "In progress" comes from a second tap. */
const isChoice = (error: unknown): boolean => /AbortError|cancel|in progress/.test(String(error))

/** Opens the phone's share sheet. Rejects when that is not possible, but not when the person closes it without sharing. */
export async function shareNative(
  title: string,
  text: string,
  url: string,
  dialogTitle = i18n.t('SHARE_TITLE'),
): Promise<void> {
  try {
    await Share.share({ title, text, url, dialogTitle })
  } catch (error) {
    if (!isChoice(error)) throw error
  }
}
