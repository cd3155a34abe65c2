import { createContext, useContext } from 'react'

export interface GetQuillmarDialogOpener {
  /** Call this when somebody wants to do what only the phone app can do. In the phone app, it does nothing. */
  showGetQuillmarDialog(): void
}

export const GetQuillmarDialogContext = createContext<GetQuillmarDialogOpener>({
  showGetQuillmarDialog: () => {},
})

export const useGetQuillmarDialog = (): GetQuillmarDialogOpener => useContext(GetQuillmarDialogContext)
