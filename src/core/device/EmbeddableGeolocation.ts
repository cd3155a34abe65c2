import { Geolocation } from '@capacitor/geolocation'
import { routeThroughPluginInterop as route } from '../host/routeThroughPluginInterop'
import { fetchPositionOnce } from './fetchPositionOnce'

/** One of the `EmbeddablePlugins`, for the app's start: the others bring much more code. */
export const EmbeddableGeolocation = {
  checkPermissions: route('Geolocation.checkPermissions', Geolocation.checkPermissions),
  getCurrentPosition: route('Geolocation.getCurrentPosition', fetchPositionOnce),
}
