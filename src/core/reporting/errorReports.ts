/** Whose session later error reports belong to; null for nobody's. */
export const setErrorReportUser = (_user: { id: string } | null): void => {}
