/** Shows why a sign-in was refused. The screen that offers the sign-in provides these functions. */
export interface SignInNotices {
  showPermanentBanDialog(reasons: string[], allowAppeal: boolean): void
  showSuspensionDialog(expiresAtMs: number, reasons: string[], allowAppeal: boolean): void
  /** `isNotAllowed` when the app is not available where the person is. */
  showGeneralAuthErrorDialog(isNotAllowed?: boolean): void
}
