import type { Environment } from 'relay-runtime'
import { EmbeddablePlugins, type UploadedFile } from '@/core/device/EmbeddablePlugins'
import { ExternalUpload } from '@/core/device/ExternalUpload'
import { getSharedImage } from '@/core/device/sharedImage'
import { isEmbedded } from '@/core/host/hostBridge'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { logError } from '@/core/reporting/logError'
import { compressImageForUpload } from '@/ui/uploads/compressImageForUpload'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { FileValidationResult } from '@/ui/uploads/FileValidationResult'
import { validateUploadFile } from '@/ui/uploads/validateUploadFile'
import { UploadFileMutation } from './UploadFileMutation'

interface HandedPhoto {
  /** A data URL. The app can't read a photo from a game, which shows once it is uploaded. */
  image?: string
  /** Missing if there is no photo, or none that could be sent. */
  upload?: () => Promise<UploadedFile>
  refusal?: FileValidationResult
}

/** Outside games, the path is ignored. Otherwise, a link could make the phone upload any of its files. */
function readFilePath(search: string): string {
  const written = new URLSearchParams(search).get(QueryKeys.experience.mediaShare.shareFilePath)
  if (!isEmbedded || !written) return ''
  try {
    // Games encode it twice.
    return decodeURIComponent(written)
  } catch {
    return ''
  }
}

const uploadFromGame = (filePath: string) => () => {
  // This is only for the log, where it distinguishes a photo that is gone from an upload that has failed.
  EmbeddablePlugins.Filesystem.stat({ path: filePath }).catch((error) =>
    logError('postAttachment', 'componentDidMount', 'ExperienceMediaSharePageMainContent', error),
  )
  return ExternalUpload.uploadFile({ filePath })
}

const uploadFile = (environment: Environment, shared: File) => async () => {
  const file = await compressImageForUpload(shared)
  const { photoId, permanentUrl } = (await UploadFileMutation.commit(environment, file))!.imageRecord!
  const { name: fileName, type: fileType, size } = file
  return { photoId, fileName, fileType, size, quillmarFileUrl: permanentUrl! }
}

/** Finds the photo that the address names, inside a game, or the one that another app has shared with this one. */
export function openPhoto(environment: Environment, search: string): HandedPhoto {
  const filePath = readFilePath(search)
  if (filePath) return { upload: uploadFromGame(filePath) }
  const image = getSharedImage()
  if (!image) return {}
  try {
    const file = dataUrlToFile(image, 'share-data')
    const refusal = validateUploadFile(file)
    return refusal ? { refusal } : { image, upload: uploadFile(environment, file) }
  } catch {
    return { refusal: FileValidationResult.INVALID_FILE_TYPE }
  }
}
