import { Geolocation } from '@capacitor/geolocation'
import { routeThroughPluginInterop as route } from '../host/routeThroughPluginInterop'
import { fetchPositionOnce } from './fetchPositionOnce'

/** One of the `EmbeddablePlugins`, in its own file for the app's start: the others load much more code. */
export const EmbeddableGeolocation = {
  checkPermissions: route('Geolocation.checkPermissions', Geolocation.checkPermissions),
  getCurrentPosition: route('Geolocation.getCurrentPosition', fetchPositionOnce),
}
