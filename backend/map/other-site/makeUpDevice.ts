declare const GlenmoraMaps: typeof import('../../../src/map/engine/glenmora/library')

const START = { lat: 51.4769, lng: 0.006 }
/** In metres. */
const RADIUS = 150

/** Replaces the device that shows the page with one that walks in circles, and reports its position once a second. */
export function makeUpDevice(getKmh: () => number): void {
  let way = 0
  const report = (listener: PositionCallback) => {
    way += getKmh() / 3.6
    const angle = way / RADIUS
    const { latPlusMeter, lngPlusMeter } = GlenmoraMaps.Math
    const latitude = latPlusMeter(START.lat, RADIUS * Math.sin(angle))
    const longitude = lngPlusMeter(START.lat, START.lng, RADIUS * Math.cos(angle))
    listener({ coords: { latitude, longitude } } as GeolocationPosition)
  }
  navigator.geolocation.watchPosition = (listener) => {
    report(listener)
    return window.setInterval(report, 1000, listener)
  }
  navigator.geolocation.clearWatch = (id) => window.clearInterval(id)
}
