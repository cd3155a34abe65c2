/** Sends events with the tags that it reads. It has no methods. */
export const Nfc = () => ({})
