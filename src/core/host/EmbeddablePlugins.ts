import { Camera } from '@capacitor/camera'
import { Clipboard } from '@capacitor/clipboard'
import { Filesystem } from '@capacitor/filesystem'
import { Geolocation } from '@capacitor/geolocation'

/** Device functions that go to the host game when it offers them, else to the phone's plugins. */
export const EmbeddablePlugins = { Camera, Clipboard, Filesystem, Geolocation }
