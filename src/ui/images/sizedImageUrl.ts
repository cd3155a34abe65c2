import { AppConfig } from '@/core/config/AppConfig'

const imagePath = () => `${AppConfig.get('QUILLMAR_APP_WWW_URL')}/images/`

/**
 * Whether an address that somebody has written is that of a backend picture. One that browsers would read otherwise than it
 * is written may lead elsewhere.
 */
export const isBackendPicture = (url: string): boolean =>
  url.startsWith(imagePath()) && new URL(url).href === url

/** Sharper than this looks the same and only costs bytes. */
const MAX_PIXEL_RATIO = 4

/** The address of a backend picture at the size in px in which it will be drawn; other addresses unchanged. */
export const getSizedImageUrl = <Url extends string | null | undefined>(url: Url, size?: number) =>
  url?.startsWith(imagePath()) && size
    ? `${url}?size=${size * Math.min(MAX_PIXEL_RATIO, window.devicePixelRatio)}`
    : url

export const getImageUrlForPath = (path: string, size?: number) =>
  getSizedImageUrl(`${imagePath()}${path}`, size)
