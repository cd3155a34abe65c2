import { existsSync } from 'node:fs'
import { installOnDebian } from './installOnDebian'

/** Phones have these fonts. Without them, Thai and Hindi texts would be squares, which are wider than the letters. */
export default function installFonts(): void {
  if (!existsSync('/usr/share/fonts/truetype/noto/NotoSansThai-Regular.ttf'))
    installOnDebian('fonts', '--no-install-recommends', 'fonts-noto-core')
}
