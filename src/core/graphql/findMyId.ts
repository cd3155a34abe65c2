import { type Environment, ROOT_ID } from 'relay-runtime'

/** The signed-in person's id, for code that runs before a page has its data. Every query for `me` brings it. */
export function findMyId(environment: Environment): string | undefined {
  const me = environment.getStore().getSource().get(ROOT_ID)?.me as { __ref: string } | null | undefined
  return me?.__ref
}
