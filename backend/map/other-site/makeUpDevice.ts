const START = { lat: 51.4769, lng: 0.006 }
/** On a round walk, in metres. */
const RADIUS = 150
const METERS_PER_DEGREE = 111_320

/** In place of the device that shows the page, one that walks in circles. It reports its position once a second. */
export function makeUpDevice(getKmh: () => number): void {
  let way = 0
  const report = (listener: PositionCallback) => {
    way += getKmh() / 3.6
    const angle = way / RADIUS
    const latitude = START.lat + (RADIUS * Math.sin(angle)) / METERS_PER_DEGREE
    const east = (RADIUS * Math.cos(angle)) / METERS_PER_DEGREE / Math.cos((START.lat * Math.PI) / 180)
    listener({ coords: { latitude, longitude: START.lng + east } } as GeolocationPosition)
  }
  navigator.geolocation.watchPosition = (listener) => {
    report(listener)
    return window.setInterval(report, 1000, listener)
  }
  navigator.geolocation.clearWatch = (id) => window.clearInterval(id)
}
