import { isEqual, pickBy } from 'es-toolkit'

/**
 * What somebody has changed in a form after one more `change`. What is as it was `saved` doesn't count: only looking at
 * a field, or undoing a change, must not undo what others change afterwards.
 */
export const addFormChange = <Form extends object>(
  changes: Partial<Form>,
  change: Partial<Form>,
  saved: Form,
): Partial<Form> =>
  pickBy<Partial<Form>>(
    { ...changes, ...change },
    (value, field) => !isEqual(value, saved[field as keyof Form]),
  )
