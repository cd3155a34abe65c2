import { pick } from 'es-toolkit'
import { GraphQLObjectType, GraphQLSchema } from 'graphql'
import { schema } from './schema'

const keepFields = (type: GraphQLObjectType, names: string[]): GraphQLObjectType => {
  const config = type.toConfig()
  return new GraphQLObjectType({ ...config, fields: pick(config.fields, names) })
}

/** What can be requested without a session. Types that none of these fields lead to don't exist there. */
export const publicSchema = new GraphQLSchema({
  query: keepFields(schema.getQueryType()!, [
    'clientSetting',
    'communityAmbassadorMeetupsInLatLngBounds',
    'publicEventsById',
    'publicMapObjectsById',
  ]),
  mutation: keepFields(schema.getMutationType()!, ['trackPublicClientAction']),
})
