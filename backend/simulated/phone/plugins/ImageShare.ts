/** Tells of the pictures that other apps share into this one; the app asks nothing of it. */
export const ImageShare = () => ({})
