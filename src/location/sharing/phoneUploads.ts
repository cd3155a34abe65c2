/**
 * Has the phone app tell the backend where the person is also while it is in the background. Resolves with whether the
 * phone does so: if not, the page has to.
 */
export async function startPhoneUploads(): Promise<boolean> {
  return false
}

export async function stopPhoneUploads(): Promise<void> {}
