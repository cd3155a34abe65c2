import { vi } from 'vitest'

/**
 * Corrupts a record: from now on, the backend, which has to be running, answers null or some other nonsense for one of
 * its fields.
 */
export function corruptField(id: string, field: string, nonsense: unknown = null): void {
  const { fetch } = globalThis
  const spoil = (_key: string, value: unknown) =>
    Object(value).id === id && field in Object(value) ? { ...Object(value), [field]: nonsense } : value
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const response = await fetch(...request)
    if (!response.ok) return response
    return new Response(JSON.stringify(JSON.parse(await response.text(), spoil)), response)
  })
}
