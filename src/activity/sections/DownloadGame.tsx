import { graphql } from 'react-relay'
import type { DownloadGame_me$key } from '@/__generated__/DownloadGame_me.graphql'
import type { DownloadGame_realityChannel$key } from '@/__generated__/DownloadGame_realityChannel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  me: DownloadGame_me$key
  realityChannel: DownloadGame_realityChannel$key
  downloadLink: string
}

/** Invites those who don't play the channel's game. */
export function DownloadGame(props: Props) {
  useFragmentData(
    graphql`
      fragment DownloadGame_me on User {
        gameProfiles {
          game
        }
      }
    `,
    props.me,
  )
  useFragmentData(
    graphql`
      fragment DownloadGame_realityChannel on RealityChannel {
        iconURL
        metadata {
          game
        }
      }
    `,
    props.realityChannel,
  )
  return null
}
