import { WebPlugin } from '@capacitor/core'
import { EmbeddablePlugins } from './EmbeddablePlugins'
import type { ExternalUploadPlugin } from './ExternalUpload'

/** A game uploads its own files. A browser has no files that could be named by a path, so there it fails. */
export class ExternalUploadWeb extends WebPlugin implements ExternalUploadPlugin {
  uploadFile({ filePath }: { filePath: string }) {
    return EmbeddablePlugins.EmbedUpload.uploadFile({ filePath })
  }
  getFilePreviewUrl(options: { filePath: string }) {
    return EmbeddablePlugins.EmbedUpload.getFilePreviewUrl(options)
  }
}
