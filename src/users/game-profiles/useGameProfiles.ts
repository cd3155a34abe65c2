import { graphql } from 'react-relay'
import type { useGameProfiles_user$key } from '@/__generated__/useGameProfiles_user.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** What the backend knows about somebody as a player. `gameProfileItems` turns it into the rows of a list. */
export const useGameProfiles = (user: useGameProfiles_user$key) =>
  useFragmentData(
    graphql`
      fragment useGameProfiles_user on User {
        gameProfiles {
          id
          game
          codename
          displayName
          faction
          factionColor
          visibility
          level
          lastPlayedTimestampMs
        }
      }
    `,
    user,
  ).gameProfiles
