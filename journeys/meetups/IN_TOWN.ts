/** For people who let the browser tell where they are: the list of what goes on around them needs it. */
export const IN_TOWN = {
  permissions: ['geolocation'],
  geolocation: { latitude: 51.5007, longitude: -0.1246 },
}
