/**
 * A run of characters that may begin an e-mail address, with the rest of the address if it is one. Matching the run
 * either way keeps the time linear in the length of the message.
 */
const EMAIL = /[a-z0-9._%+-]+(@[a-z0-9.-]+\.[a-z]{2,24})?/gi

interface Report {
  exception?: { values?: { value?: string }[] }
}

/** Hides the e-mail addresses in the message of the error itself, which comes after its causes in the list. */
export function scrubPIIFromException<Event extends Report>(event: Event): Event {
  const exception = event.exception?.values?.at(-1)
  if (exception?.value) {
    exception.value = exception.value.replace(EMAIL, (run, domain) => (domain ? '*******' : run))
  }
  return event
}
