import { PICTURE } from '../picture'

/** The game's answers to calls that return something. */
export const HOST_ANSWERS = {
  getAvatarImage: { imageDataUrl: PICTURE },
  'PushNotifications.checkPermissions': { receive: 'granted' },
  'PushNotifications.requestPermissions': { receive: 'granted' },
  'Camera.checkPermissions': { camera: 'granted' },
  'Camera.requestPermissions': { camera: 'granted' },
  'Geolocation.checkPermissions': { location: 'granted', coarseLocation: 'granted' },
  'Geolocation.getCurrentPosition': { coords: { latitude: 52.3676, longitude: 4.9041, accuracy: 12 } },
  'RegionalChat.requestCurrentRegion': {
    regionInfo: { regionName: 'Canal Belt', crossFactionRegionHash: 'simulated-region' },
  },
  'Clipboard.write': {},
  'Filesystem.getUri': { uri: 'file:///simulated/photo.jpg' },
  'Filesystem.readFile': { data: 'c2ltdWxhdGVk' },
  'Filesystem.stat': { size: 48_213, type: 'file', uri: 'file:///simulated/photo.jpg' },
  'EmbedUpload.initiateUpload': { uploadId: 'simulated-upload' },
  'EmbedUpload.uploadFile': {
    fileType: 'image/jpeg',
    fileName: 'photo.jpg',
    photoId: 'simulated-photo',
    size: 48_213,
    quillmarFileUrl: PICTURE,
  },
  'EmbedUpload.getFilePreviewUrl': { previewUrl: PICTURE },
}

export type HostAction = keyof typeof HOST_ANSWERS
