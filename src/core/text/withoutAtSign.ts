/** People may search for a username with the "@" that is shown before it, but the backend knows it without. */
export const withoutAtSign = (search: string): string => search.replace(/^@/, '')
