/** The one way to report a caught failure. It never throws. */
export const logError = (
  _action: string,
  _method: string,
  _file: string,
  error: unknown,
  _fatal = false,
  _errorName?: string,
  _context?: Record<string, unknown>,
): void => {
  console.error(error)
}
