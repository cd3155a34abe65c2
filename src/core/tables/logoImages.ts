import morletta from './logos/morletta.svg?no-inline'
import morlettaPreview from './logos/morletta-preview.png?inline'
import quillmar from './logos/quillmar.svg?no-inline'
import quillmarPreview from './logos/quillmar-preview.png?inline'

/** A square logo that ships with the app. The preview is a data URL of 8 × 8 pixels. */
const logo = (src: string, size: number, preview: string) => ({
  src,
  width: size,
  height: size,
  blurDataURL: preview,
  blurWidth: 8,
  blurHeight: 8,
})

/** Also the avatar of the app's own messages in the chat. */
export const QUILLMAR_LOGO_IMAGE = logo(quillmar, 256, quillmarPreview)

export const MRL_LOGO_IMAGE = logo(morletta, 88, morlettaPreview)
