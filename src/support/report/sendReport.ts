import { logError } from '@/core/reporting/logError'

type Send = () => Promise<{ readonly success: boolean } | null | undefined>

/** Resolves with whether the report was accepted. A failed request is logged by the given names and gives false. */
export async function sendReport(send: Send, action: string, method: string, file: string): Promise<boolean> {
  try {
    return Boolean((await send())?.success)
  } catch (error) {
    logError(action, method, file, error)
    return false
  }
}
