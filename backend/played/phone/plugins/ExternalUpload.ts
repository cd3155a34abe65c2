import type { Phone } from '../Phone'

export const ExternalUpload = ({ window }: Phone) => ({
  uploadFile: ({ filePath }: { filePath: string }) => ({
    fileType: 'image/jpeg',
    fileName: filePath.split('/').at(-1),
    photoId: 'played-photo',
    size: 48_213,
    quillmarFileUrl: `${window.location.origin}/photos/played-photo`,
  }),
  getFilePreviewUrl: ({ filePath }: { filePath: string }) => ({ previewUrl: filePath }),
})
