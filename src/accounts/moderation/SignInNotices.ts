/** What a refused sign-in has to tell. Who offers the sign-in shows it. */
export interface SignInNotices {
  showPermanentBanDialog(reasons: string[], allowAppeal: boolean): void
  showSuspensionDialog(expiresAtMs: number, reasons: string[], allowAppeal: boolean): void
  /** `isNotAllowed` when the app is not available where the person is. */
  showGeneralAuthErrorDialog(isNotAllowed?: boolean): void
}
