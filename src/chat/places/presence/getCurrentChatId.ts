import type { Environment } from 'relay-runtime'

/** The place chat that the person is in now, as far as this device knows. */
export function getCurrentChatId(environment: Environment, userId: string): string | undefined {
  const { currentEphemeralChat } = environment.getStore().getSource().get(userId) ?? {}
  return (currentEphemeralChat as { __ref: string } | null | undefined)?.__ref
}
