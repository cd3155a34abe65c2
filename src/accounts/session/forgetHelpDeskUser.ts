declare global {
  interface Window {
    /** Who writes to the help desk. Its chat may keep settings of its own here. */
    helpshiftConfig?: { userId?: string; userEmail?: string; userName?: string }
    Helpshift?: (command: string, ...details: unknown[]) => void
  }
}

export function forgetHelpDeskUser(): void {
  if (!window.helpshiftConfig) return
  Object.assign(window.helpshiftConfig, { userId: undefined, userEmail: undefined, userName: undefined })
  window.Helpshift?.('updateHelpshiftConfig')
}
