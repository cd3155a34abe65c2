import { logError } from '../reporting/logError'

// biome-ignore lint/suspicious/noExplicitAny: what a host answers is unknown until it is checked
type Answer = any

/** Whether none of these fields is missing, empty or 0. */
const hasFields =
  (...names: string[]) =>
  (answer: Answer): boolean =>
    names.every((name) => answer[name])

/** An answer that is not an object fails its check and is reported, but without its text, which may be a photo. */
const checkObject =
  (action: string, file: string, isComplete: (answer: Answer) => boolean) =>
  (answer: unknown): boolean => {
    if (typeof answer === 'object' && answer !== null) return isComplete(answer)
    const kind = answer === null ? 'null' : typeof answer
    logError(action, 'validator', file, new TypeError(`The host’s answer is not an object: ${kind}`))
    return false
  }

const isFileStat = (answer: Answer): boolean => {
  const missing = ['size', 'type', 'uri'].filter((name) => answer?.[name] == null)
  if (!missing.length) return true
  const error = new Error(`Received invalid values for fields: ${missing}`)
  logError('validating Filesystem.stat data from embed', 'validator', 'stat', error)
  return false
}

/** What a host must answer to each plugin call. This is checked before the caller sees it. */
export const answerValidators = {
  'Geolocation.checkPermissions': checkObject(
    'validating Geolocation.checkPermissions interop response',
    'checkPermissions',
    hasFields('location'),
  ),
  'Geolocation.getCurrentPosition': checkObject(
    'validating geolocationPosition',
    'getCurrentPosition',
    ({ coords }) => Number.isFinite(coords?.latitude) && Number.isFinite(coords?.longitude),
  ),
  'Camera.checkPermissions': checkObject(
    'validating Camera.checkPermissions interop response',
    'checkPermissions',
    hasFields('camera'),
  ),
  'Camera.requestPermissions': checkObject(
    'validating Camera.requestPermissions interop response',
    'requestPermissions',
    hasFields('camera'),
  ),
  'Clipboard.write': () => true,
  'PushNotifications.checkPermissions': checkObject(
    'validating PushNotifications.checkPermissions interop response',
    'checkPermissions',
    hasFields('receive'),
  ),
  'PushNotifications.requestPermissions': checkObject(
    'validating PushNotifications.requestPermissions interop response',
    'requestPermission',
    hasFields('receive'),
  ),
  'RegionalChat.requestCurrentRegion': checkObject(
    'validating requestCurrentRegion',
    'requestCurrentRegion',
    ({ regionInfo: region }) =>
      Boolean(region?.regionName && (region.crossFactionRegionHash || region.factionRegionHash)),
  ),
  'Filesystem.getUri': checkObject(
    'validating Filesystem.getUri data from embed',
    'getUri',
    hasFields('uri'),
  ),
  'Filesystem.readFile': checkObject(
    'validating Filesystem.readFile data from embed',
    'readFile',
    ({ data }) => typeof data === 'string' && data !== '',
  ),
  'Filesystem.stat': isFileStat,
  'EmbedUpload.initiateUpload': hasFields('uploadId'),
  'EmbedUpload.uploadFile': checkObject(
    'validating uploadFile data from embed',
    'uploadFile',
    hasFields('fileType', 'fileName', 'photoId', 'size', 'quillmarFileUrl'),
  ),
  'EmbedUpload.getFilePreviewUrl': hasFields('previewUrl'),
} satisfies Record<string, (answer: unknown) => boolean>

export type PluginCall = keyof typeof answerValidators
