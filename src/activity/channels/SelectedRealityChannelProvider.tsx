import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { embeddedClientInfo, isEmbedded } from '@/core/host/hostBridge'
import { findChannelById, findChannelOfGame, findDefaultChannel } from './findRealityChannel'
import { type SelectedRealityChannel, SelectedRealityChannelContext } from './SelectedRealityChannelContext'
import { SelectedRealityChannelStore } from './SelectedRealityChannelStore'

const hostGame = isEmbedded ? embeddedClientInfo.Game : undefined

/**
 * Holds the selected reality channel. At the start that is the last one, as fresh as the backend has it; inside a game
 * it is the game's own.
 */
export function SelectedRealityChannelProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const [selected, setSelected] = useState(SelectedRealityChannelStore.read)
  const [isDetermining, setIsDetermining] = useState(!selected && !hostGame)
  const [isChosen, setIsChosen] = useState(false)
  const latest = useRef(selected)

  const select = useCallback((channel: SelectedRealityChannel) => {
    latest.current = channel
    setSelected(channel)
    SelectedRealityChannelStore.write(channel)
  }, [])
  const changeSelectedRealityChannel = useCallback(
    (channel: SelectedRealityChannel) => {
      setIsChosen(true)
      select(channel)
    },
    [select],
  )

  useEffect(() => {
    const first = latest.current
    const find = async () => {
      if (hostGame) return findChannelOfGame(environment, hostGame)
      return (first && (await findChannelById(environment, first.id))) ?? findDefaultChannel(environment)
    }
    let isGone = false
    find().then((channel) => {
      if (isGone) return
      // The person may have chosen another one meanwhile.
      if (channel && latest.current === first) select(channel)
      setIsDetermining(false)
    })
    return () => {
      isGone = true
    }
  }, [environment, select])

  const state = useMemo(
    () => ({
      isDeterminingRealityChannel: isDetermining,
      selectedRealityChannelId: selected?.id ?? '',
      selectedRealityChannelMetadata: selected,
      isChosen,
      changeSelectedRealityChannel,
    }),
    [isDetermining, selected, isChosen, changeSelectedRealityChannel],
  )
  return <SelectedRealityChannelContext value={state}>{children}</SelectedRealityChannelContext>
}
