import type { ComponentProps } from 'react'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { Samples } from '@/ui/gallery/Samples'
import { ReceivedMessage } from './ReceivedMessage.testing'

interface Props {
  /** Keyed by what they show. */
  messages: Record<string, readonly ComponentProps<typeof ReceivedMessage>[]>
}

/** Messages in the gallery. Sign in as Ada to see what the backend says about each. */
export const MessageSamples = ({ messages }: Props) => (
  <GraphQLEnvironmentProvider>
    {Object.entries(messages).map(([name, samples]) => (
      <Samples key={name} name={name}>
        {samples.map((message, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
          <div key={index} style={{ width: 380 }}>
            <ReceivedMessage {...message} />
          </div>
        ))}
      </Samples>
    ))}
  </GraphQLEnvironmentProvider>
)
