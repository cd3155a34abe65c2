import { graphql } from 'react-relay'
import type { GenericMessageListItemFragment_generic$key } from '@/__generated__/GenericMessageListItemFragment_generic.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import { withoutFormatting } from '../../core/markdown/withoutFormatting'
import { ShareCard } from './ShareCard'
import { useOpenOnMap } from './useOpenOnMap'

interface Props {
  generic: GenericMessageListItemFragment_generic$key
  mapObjectId: string
}

export function GenericMessageListItemFragment({ mapObjectId, ...props }: Props) {
  const openOnMap = useOpenOnMap()
  const { name, description, location } = useFragmentData(
    graphql`
      fragment GenericMessageListItemFragment_generic on Generic {
        name
        description
        location {
          latitude
          longitude
        }
      }
    `,
    props.generic,
  )
  return (
    <ShareCard
      imageUrl={STATIC_ASSETS.GENERIC_SHARE}
      title={name}
      onClick={() => openOnMap({ id: mapObjectId, location })}
    >
      {withoutFormatting(description)}
    </ShareCard>
  )
}
