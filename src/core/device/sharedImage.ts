let sharedImage = ''

/** Keeps the picture, a data URL, that another app has shared into this one. A new picture replaces the last one. */
export const setSharedImage = (image: string): void => {
  sharedImage = image
}

/** Empty when there is none. */
export const getSharedImage = (): string => sharedImage
