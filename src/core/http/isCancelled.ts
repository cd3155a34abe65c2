/** Whether a request failed because its caller cancelled it, which is nothing to report. */
export const isCancelled = (failure: unknown): boolean => Object(failure).name === 'AbortError'
