import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** Passes on the pictures that other Android apps share with this one. */
export const ImageShare = registerPlugin<{
  addListener(
    event: 'onImageShareReceived',
    listener: (share: { dataUri: string }) => void,
  ): Promise<PluginListenerHandle>
}>('ImageShare')
