import { AppConfig } from '@/core/config/AppConfig'

const imagePath = () => `${AppConfig.get('QUILLMAR_APP_WWW_URL')}/images/`

/**
 * Whether an address that somebody has written is that of a backend picture. An address that browsers would change
 * before using it doesn't count, since it may lead elsewhere.
 */
export const isBackendPicture = (url: string): boolean =>
  url.startsWith(imagePath()) && new URL(url).href === url

/** Anything sharper looks the same and only costs bytes. */
const MAX_PIXEL_RATIO = 4

/** The address of a backend picture for the size, in px, at which it will be drawn. Other addresses stay unchanged. */
export const getSizedImageUrl = <Url extends string | null | undefined>(url: Url, size?: number) =>
  url?.startsWith(imagePath()) && size
    ? `${url}?size=${size * Math.min(MAX_PIXEL_RATIO, window.devicePixelRatio)}`
    : url

export const getImageUrlForPath = (path: string, size?: number) =>
  getSizedImageUrl(`${imagePath()}${path}`, size)
