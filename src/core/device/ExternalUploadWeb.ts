import { WebPlugin } from '@capacitor/core'
import { EmbeddablePlugins } from './EmbeddablePlugins'
import type { ExternalUploadPlugin } from './ExternalUpload'

/** A game uploads its own files. A browser can't name files by their path, so there it fails. */
export class ExternalUploadWeb extends WebPlugin implements ExternalUploadPlugin {
  uploadFile({ filePath }: { filePath: string }) {
    return EmbeddablePlugins.EmbedUpload.uploadFile({ filePath })
  }
  getFilePreviewUrl(options: { filePath: string }) {
    return EmbeddablePlugins.EmbedUpload.getFilePreviewUrl(options)
  }
}
