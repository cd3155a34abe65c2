import { Samples } from '../gallery/Samples'
import { DiscordConnection } from './DiscordConnection'

const CONNECTIONS = [
  { name: 'ada.f' },
  { name: 'Riverside', href: 'https://example.com' },
  { name: undefined },
]

export default function ConnectionsGallery() {
  return (
    <Samples name="An account, a server that can be visited, and nothing">
      {CONNECTIONS.map((connection) => (
        <div key={connection.name ?? ''} style={{ width: 340 }}>
          <DiscordConnection
            {...connection}
            emptyText="Nothing is connected."
            removalText="This sample can’t be removed."
            remove={() => Promise.reject(new Error('This is a sample'))}
            logFailure={() => {}}
          />
        </div>
      ))}
    </Samples>
  )
}
