import { isEqual, pickBy } from 'es-toolkit'

/**
 * What a form saves if the backend takes all fields together: what the person has changed since `before`, and
 * everything else as others have left it in the meantime.
 */
export const mergeFormChanges = <Form extends object>(form: Form, before: Form, latest: Form): Form => ({
  ...latest,
  ...pickBy(form, (value, field) => !isEqual(value, before[field as keyof Form])),
})
