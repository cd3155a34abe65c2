import { logError } from '@/core/reporting/logError'

// biome-ignore lint/suspicious/noExplicitAny: what a host answers is unknown until it is checked
type Fields = Record<string, any>

/** Whether none of these fields is missing, empty or 0. */
const hasFields =
  (...names: string[]) =>
  (answer: Fields): boolean =>
    names.every((name) => answer[name])

/** An answer that is no object at all fails its check and is reported. */
const reported =
  (action: string, file: string, isComplete: (answer: Fields) => boolean) =>
  (answer: unknown): boolean => {
    if (typeof answer === 'object' && answer !== null) return isComplete(answer)
    logError(action, 'validator', file, new TypeError(`The host answered "${answer}"`))
    return false
  }

const isFileStat = (answer: unknown): boolean => {
  const missing = ['size', 'type', 'uri'].filter((name) => (answer as Fields | undefined)?.[name] == null)
  if (!missing.length) return true
  const error = new Error(`Received invalid values for fields: ${missing}`)
  logError('validating Filesystem.stat data from embed', 'validator', 'stat', error)
  return false
}

/** What a host has to answer to each plugin call, checked before the caller sees it. */
export const hostAnswers = {
  'Geolocation.checkPermissions': reported(
    'validating Geolocation.checkPermissions interop response',
    'checkPermissions',
    hasFields('location'),
  ),
  'Geolocation.getCurrentPosition': reported(
    'validating geolocationPosition',
    'getCurrentPosition',
    ({ coords }) => Number.isFinite(coords?.latitude) && Number.isFinite(coords?.longitude),
  ),
  'Camera.checkPermissions': reported(
    'validating Camera.checkPermissions interop response',
    'checkPermissions',
    hasFields('camera'),
  ),
  'Camera.requestPermissions': reported(
    'validating Camera.requestPermissions interop response',
    'requestPermissions',
    hasFields('camera'),
  ),
  'Clipboard.write': () => true,
  'PushNotifications.checkPermissions': reported(
    'validating PushNotifications.checkPermissions interop response',
    'checkPermissions',
    hasFields('receive'),
  ),
  'PushNotifications.requestPermissions': reported(
    'validating PushNotifications.requestPermissions interop response',
    'requestPermission',
    hasFields('receive'),
  ),
  'RegionalChat.requestCurrentRegion': reported(
    'validating requestCurrentRegion',
    'requestCurrentRegion',
    ({ regionInfo: region }) =>
      Boolean(region?.regionName && (region.crossFactionRegionHash || region.factionRegionHash)),
  ),
  'Filesystem.getUri': reported('validating Filesystem.getUri data from embed', 'getUri', hasFields('uri')),
  'Filesystem.readFile': reported(
    'validating Filesystem.readFile data from embed',
    'readFile',
    ({ data }) => typeof data === 'string' && data !== '',
  ),
  'Filesystem.stat': isFileStat,
  'EmbedUpload.initiateUpload': (answer: unknown) => hasFields('uploadId')(answer as Fields),
  'EmbedUpload.uploadFile': reported(
    'validating uploadFile data from embed',
    'uploadFile',
    hasFields('fileType', 'fileName', 'photoId', 'size', 'quillmarFileUrl'),
  ),
  'EmbedUpload.getFilePreviewUrl': (answer: unknown) => hasFields('previewUrl')(answer as Fields),
} satisfies Record<string, (answer: unknown) => boolean>

export type PluginCall = keyof typeof hostAnswers
