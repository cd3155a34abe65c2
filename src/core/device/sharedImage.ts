let sharedImage = ''

/** Keeps the picture, as a data URL, that another app has shared with this one. A new picture replaces the last one. */
export const setSharedImage = (image: string): void => {
  sharedImage = image
}

/** Empty when there is none. */
export const getSharedImage = (): string => sharedImage
