import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { embeddedClientInfo, isEmbedded } from '@/core/host/hostBridge'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { findChannelOfGame, findDefaultChannel, reloadChannel } from './findRealityChannel'
import { type SelectedRealityChannel, SelectedRealityChannelContext } from './SelectedRealityChannelContext'
import { SelectedRealityChannelStore } from './SelectedRealityChannelStore'

const hostGame = isEmbedded ? embeddedClientInfo.Game : undefined

/** Callers may pass an object with more fields, which must not end up in the device's storage. */
const toSelection = ({ id, name, iconURL, metadata }: SelectedRealityChannel): SelectedRealityChannel => ({
  id,
  name,
  iconURL,
  metadata: { game: metadata?.game ?? '' },
})

/**
 * Holds the selected reality channel. The app starts with the last one and updates it from the backend; inside a game
 * it uses the game's own channel.
 */
export function SelectedRealityChannelProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const [selected, setSelected] = useState(SelectedRealityChannelStore.read)
  const [isDetermining, setIsDetermining] = useState(!selected && !hostGame)
  const [isChosen, setIsChosen] = useState(false)
  const latest = useRef(selected)

  const select = useCallback((found: SelectedRealityChannel) => {
    const channel = toSelection(found)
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
    let isGone = false
    const determine = async () => {
      const first = latest.current
      const channel = hostGame
        ? await findChannelOfGame(environment, hostGame)
        : ((first && (await reloadChannel(environment, first))) ?? (await findDefaultChannel(environment)))
      if (isGone) return
      // The person may have chosen another one in the meantime.
      if (channel && latest.current === first) select(channel)
      setIsDetermining(false)
    }
    void determine()
    // Without any channel, the first tab has nothing to show.
    const stopWaiting = onNetworkRecovery(() => {
      if (!latest.current) void determine()
    })
    return () => {
      isGone = true
      stopWaiting()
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
