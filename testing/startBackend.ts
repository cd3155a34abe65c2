import { vi } from 'vitest'
import { type Backend, createBackend } from '../backend/createBackend'
import { createSocketClass } from './createSocketClass'

/** Stores the tokens of a made-up person, as the app does in a browser. */
export function signIn(backend: Backend, person: string): void {
  for (const [key, token] of Object.entries(backend.control.openSession(person))) {
    localStorage.setItem(`CapacitorStorage.${key}`, token)
  }
}

/** Starts a backend for one test, which answers everything that the app fetches. Ada is signed in. */
export function startBackend(): Backend {
  const backend = createBackend()
  signIn(backend, 'ada')
  vi.stubGlobal('fetch', async (input: RequestInfo | URL, init?: RequestInit) => {
    const response = await backend.fetch(new Request(input, init))
    return response ?? new Response('Not found', { status: 404 })
  })
  vi.stubGlobal('WebSocket', createSocketClass(backend))
  return backend
}
