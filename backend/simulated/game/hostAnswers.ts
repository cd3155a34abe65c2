import { PICTURE } from '../picture'
import { getAvatarImage } from './getAvatarImage'
import { uploadPhoto } from './uploadPhoto'

/**
 * The game's answers to calls that return something. Functions create theirs from the call's parameters and from what
 * the game says of itself.
 */
export const HOST_ANSWERS = {
  getAvatarImage,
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
  'EmbedUpload.uploadFile': uploadPhoto,
  'EmbedUpload.getFilePreviewUrl': { previewUrl: PICTURE },
}

export type HostAction = keyof typeof HOST_ANSWERS
