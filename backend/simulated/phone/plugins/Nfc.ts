/** Tells of the tags that it reads; the app asks nothing of it. */
export const Nfc = () => ({})
