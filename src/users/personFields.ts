import { graphql } from 'react-relay'

// What every screen needs to show somebody, see `Person` in `ui/people`. Spread it with `@relay(mask: false)`.
graphql`
  fragment personFields on User {
    id
    username
    displayName
    avatarUrl
    badges {
      badgeType
      alias
    }
    grhPlayerId
    grhPlayerDisplayInfo {
      displayName
    }
  }
`
