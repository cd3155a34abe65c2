/** For the `Trans` that says who has made a meetup. A name may hold what would pass for a tag. */
export const getCreatedMeetupText = (displayName: string) => ({
  i18nKey: 'CREATED_A_MEETUP',
  values: { displayName },
  tOptions: { interpolation: { escapeValue: true } },
  shouldUnescape: true,
})
