/** The words that the made-up moderation refuses. */
export const isInappropriate = (text: string): boolean => /\b(stupid|idiots?)\b/i.test(text)
