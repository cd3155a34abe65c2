import { logError } from '@/core/reporting/logError'

type Send = () => Promise<{ readonly success: boolean } | null | undefined>

/** Resolves to whether the report was accepted. A failed request gives false, and is logged under these names. */
export async function sendReport(send: Send, action: string, method: string, file: string): Promise<boolean> {
  try {
    return Boolean((await send())?.success)
  } catch (error) {
    logError(action, method, file, error)
    return false
  }
}
