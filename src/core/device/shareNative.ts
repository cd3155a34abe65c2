import { Share } from '@capacitor/share'
import { i18n } from '../i18n/i18n'

/** Opens the phone's share sheet. It rejects also when the person closes the sheet without sharing. */
export const shareNative = (title: string, text: string, url: string, dialogTitle = i18n.t('SHARE_TITLE')) =>
  Share.share({ title, text, url, dialogTitle })
