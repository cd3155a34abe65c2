import { registerPlugin } from '@capacitor/core'

interface Message {
  title: string
  message: string
}

/** The phone's own dialogs, which look like its questions for permissions. Browsers have none here. */
export const SystemDialog = registerPlugin<{
  /** Resolves when the person has closed it. */
  alert(message: Message): Promise<void>
  confirm(message: Message & { okButtonTitle: string }): Promise<{ value: boolean }>
}>('Dialog')
