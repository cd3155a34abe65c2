/** Lets the browser report a position, which the list of activities nearby needs. */
export const IN_TOWN = {
  permissions: ['geolocation'],
  geolocation: { latitude: 51.5007, longitude: -0.1246 },
}
