/** Where maps begin while nobody knows where the user is: the park in which longitude begins. */
export const MAP_DEFAULT_CENTER = { lat: 51.4769, lng: 0 }
