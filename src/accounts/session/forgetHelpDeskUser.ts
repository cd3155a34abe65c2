declare global {
  interface Window {
    /** What the page has told the help desk's chat, once that was opened. */
    helpshiftConfig?: { userId?: string; userEmail?: string; userName?: string; [setting: string]: unknown }
    Helpshift?: (command: string, ...details: unknown[]) => void
  }
}

export function forgetHelpDeskUser(): void {
  if (!window.helpshiftConfig) return
  Object.assign(window.helpshiftConfig, { userId: undefined, userEmail: undefined, userName: undefined })
  window.Helpshift?.('updateHelpshiftConfig')
}
