/** The address of a place's picture at a size in px, which its host reads from the end of the address. */
export const setImageUrlSize = (url: string, size: number): string => `${url.split('=s')[0]}=s${size}`
