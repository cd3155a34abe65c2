import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { isEmbeddedInLmr, isEmbeddedInMrl, isEmbeddedInObrinth } from '@/core/host/hostBridge'
import { GameCode } from '@/core/tables/GameCode'
import { findChannelById, findChannelOfGame, findDefaultChannel } from './findRealityChannel'
import { type SelectedRealityChannel, SelectedRealityChannelContext } from './SelectedRealityChannelContext'
import { SelectedRealityChannelStore } from './SelectedRealityChannelStore'

/** Inside these games the app begins with the game's own channel. */
const hostGame = (isEmbeddedInLmr && GameCode.LMR) || (isEmbeddedInObrinth && GameCode.OBRINTH)

/** Holds the selected reality channel. At the start that is the last one, as fresh as the backend has it. */
export function SelectedRealityChannelProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const [selected, setSelected] = useState(SelectedRealityChannelStore.read)
  const [isDetermining, setIsDetermining] = useState(!selected && !hostGame && !isEmbeddedInMrl)
  const latest = useRef(selected)

  const changeSelectedRealityChannel = useCallback((channel: SelectedRealityChannel) => {
    latest.current = channel
    setSelected(channel)
    SelectedRealityChannelStore.write(channel)
  }, [])

  useEffect(() => {
    // That game's own page selects its channel.
    if (isEmbeddedInMrl) return
    const first = latest.current
    const find = async () => {
      if (hostGame) return findChannelOfGame(environment, hostGame)
      return (first && (await findChannelById(environment, first.id))) ?? findDefaultChannel(environment)
    }
    let isGone = false
    find().then((channel) => {
      if (isGone) return
      // The person may have chosen another one meanwhile.
      if (channel && latest.current === first) changeSelectedRealityChannel(channel)
      setIsDetermining(false)
    })
    return () => {
      isGone = true
    }
  }, [environment, changeSelectedRealityChannel])

  const state = useMemo(
    () => ({
      isDeterminingRealityChannel: isDetermining,
      selectedRealityChannelId: selected?.id ?? '',
      selectedRealityChannelMetadata: selected,
      changeSelectedRealityChannel,
    }),
    [isDetermining, selected, changeSelectedRealityChannel],
  )
  return <SelectedRealityChannelContext value={state}>{children}</SelectedRealityChannelContext>
}
