declare global {
  interface Window {
    /** Which help desk it is, and who is writing to it. Its chat may keep its own settings here. */
    helpshiftConfig?: {
      platformId?: string
      domain?: string
      language?: string
      userId?: string
      userEmail?: string
      userName?: string
    }
    Helpshift?: (command: string, ...details: unknown[]) => void
  }
}

export function forgetHelpDeskUser(): void {
  if (!window.helpshiftConfig) return
  Object.assign(window.helpshiftConfig, { userId: undefined, userEmail: undefined, userName: undefined })
  window.Helpshift?.('updateHelpshiftConfig')
}
