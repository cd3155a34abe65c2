import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** Reads the tags that people hold their Android phones against, such as those on posters. */
export const Nfc = registerPlugin<{
  addListener(
    event: 'onNfcNdefDiscovered',
    listener: (tag: { url: string }) => void,
  ): Promise<PluginListenerHandle>
}>('Nfc')
