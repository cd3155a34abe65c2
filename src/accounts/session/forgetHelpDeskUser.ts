declare global {
  interface Window {
    /** What the page has told the help desk's chat, where there is one. */
    helpshiftConfig?: { userId?: string; userEmail?: string; userName?: string }
    Helpshift?: (command: string, ...details: unknown[]) => void
  }
}

export function forgetHelpDeskUser(): void {
  if (!window.helpshiftConfig) return
  Object.assign(window.helpshiftConfig, { userId: undefined, userEmail: undefined, userName: undefined })
  window.Helpshift?.('updateHelpshiftConfig')
}
