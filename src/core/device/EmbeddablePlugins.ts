import { Camera } from '@capacitor/camera'
import { Clipboard } from '@capacitor/clipboard'
import { Capacitor } from '@capacitor/core'
import { Filesystem } from '@capacitor/filesystem'
import { routeThroughPluginInterop as route } from '../host/routeThroughPluginInterop'
import { EmbeddableGeolocation } from './EmbeddableGeolocation'
import { QuillmarPushNotifications } from './QuillmarPushNotifications'

export interface RegionalChatRegion {
  regionInfo: { regionName: string; crossFactionRegionHash?: string; factionRegionHash?: string }
}

interface FileOnDevice {
  filePath: string
}

/** A file that the host has uploaded as a photo. */
export interface UploadedFile {
  fileType: string
  fileName: string
  photoId: string
  size: number
  quillmarFileUrl: string
}

const onlyInGames = (operation: string) => (): Promise<never> =>
  Promise.reject(`Custom cap plugin ${operation} not implemented!`)

/** Device functions: from the host game where it offers them, otherwise from the phone or the browser. */
export const EmbeddablePlugins = {
  Geolocation: EmbeddableGeolocation,
  Camera: {
    checkPermissions: route('Camera.checkPermissions', Camera.checkPermissions),
    requestPermissions: route('Camera.requestPermissions', Camera.requestPermissions),
  },
  Clipboard: {
    write: route('Clipboard.write', Clipboard.write),
  },
  PushNotifications: {
    checkPermissions: route('PushNotifications.checkPermissions', QuillmarPushNotifications.checkPermissions),
    requestPermissions: route(
      'PushNotifications.requestPermissions',
      QuillmarPushNotifications.requestPermissions,
    ),
  },
  RegionalChat: {
    requestCurrentRegion: route<[], RegionalChatRegion>(
      'RegionalChat.requestCurrentRegion',
      onlyInGames('requestCurrentRegion'),
    ),
  },
  Filesystem: {
    getUri: route('Filesystem.getUri', Filesystem.getUri),
    readFile: route('Filesystem.readFile', Filesystem.readFile),
    stat: route('Filesystem.stat', Filesystem.stat),
  },
  EmbedUpload: {
    initiateUpload: route<[options: object], { uploadId: string }>(
      'EmbedUpload.initiateUpload',
      onlyInGames('EmbedUpload.initiateUpload'),
    ),
    uploadFile: route<[file: FileOnDevice], UploadedFile>(
      'EmbedUpload.uploadFile',
      onlyInGames('uploadFile'),
    ),
    getFilePreviewUrl: route('EmbedUpload.getFilePreviewUrl', async ({ filePath }: FileOnDevice) => ({
      previewUrl: Capacitor.convertFileSrc(filePath),
    })),
  },
}
