import type { BackendData } from '../subjects'
import type { Client, Line } from './Gateway'
import { findListener } from './realtime'

/** Opens a line by the address that a client connects to; null when its token is nobody's. */
export function openLine({ accounts, realtime }: BackendData, address: string, client: Client): Line | null {
  const token = new URL(address, 'ws://localhost').searchParams.get('pg-token')
  const person = findListener(accounts, token)
  return person ? realtime.open(person, client) : null
}
