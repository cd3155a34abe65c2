import { createContext, useContext } from 'react'

export interface GetQuillmarDialogOpener {
  /** For what only the phone app can do. On the phone it does nothing. */
  showGetQuillmarDialog(): void
}

export const GetQuillmarDialogContext = createContext<GetQuillmarDialogOpener>({
  showGetQuillmarDialog: () => {},
})

export const useGetQuillmarDialog = (): GetQuillmarDialogOpener => useContext(GetQuillmarDialogContext)
