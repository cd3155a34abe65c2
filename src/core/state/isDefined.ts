/** Removes missing values from a list: `invitees.filter(isDefined)`. */
export const isDefined = <Value>(value: Value): value is NonNullable<Value> =>
  value !== null && value !== undefined
