/** The app is too old for the backend. There is no way round the store. */
export const UpdateRequiredDialog = (_: { isOpen: boolean }) => null
