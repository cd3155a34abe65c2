import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** Gives the Android app the pictures that other apps share into it. */
export const ImageShare = registerPlugin<{
  addListener(
    event: 'onImageShareReceived',
    listener: (share: { dataUri: string }) => void,
  ): Promise<PluginListenerHandle>
}>('ImageShare')
