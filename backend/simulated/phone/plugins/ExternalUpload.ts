import { PICTURE } from '../../picture'

export const ExternalUpload = () => ({
  uploadFile: ({ filePath }: { filePath: string }) => ({
    fileType: 'image/jpeg',
    fileName: filePath.split('/').at(-1),
    photoId: 'simulated-photo',
    size: 48_213,
    quillmarFileUrl: PICTURE,
  }),
  getFilePreviewUrl: () => ({ previewUrl: PICTURE }),
})
