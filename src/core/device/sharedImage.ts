let sharedImage = ''

/** Keeps the picture, a data address, that another app has shared into this one. Each takes the last one's place. */
export const setSharedImage = (image: string): void => {
  sharedImage = image
}

/** Empty when there is none. */
export const getSharedImage = (): string => sharedImage
