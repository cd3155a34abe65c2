import { type Environment, ROOT_ID } from 'relay-runtime'

/** The id of the signed-in person, for what comes before a page's own data. Each query that asks for `me` brings it. */
export function findMyId(environment: Environment): string | undefined {
  const me = environment.getStore().getSource().get(ROOT_ID)?.me as { __ref: string } | null | undefined
  return me?.__ref
}
