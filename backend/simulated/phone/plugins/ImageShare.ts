/** Sends events with the pictures that other apps share with this one. It has no methods. */
export const ImageShare = () => ({})
