import { registerPlugin } from '@capacitor/core'
import type { UploadedFile } from './EmbeddablePlugins'

export interface ExternalUploadPlugin {
  /** Uploads a file from the phone or the game as a photo. */
  uploadFile(options: { filePath: string }): Promise<UploadedFile>
  getFilePreviewUrl(options: { filePath: string }): Promise<{ previewUrl: string }>
}

export const ExternalUpload = registerPlugin<ExternalUploadPlugin>('ExternalUpload', {
  web: async () => {
    const { ExternalUploadWeb } = await import('./ExternalUploadWeb')
    return new ExternalUploadWeb()
  },
})
