import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import {
  getActivityCenterPath,
  getChannelMapPath,
  isMapPath,
} from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { type SelectedRealityChannel, useSelectedRealityChannel } from './SelectedRealityChannelContext'

interface Props {
  /** Only these channels can be selected by the URL. */
  possibleRealityChannels: readonly SelectedRealityChannel[]
  children?: ReactNode
}

/**
 * Keeps the selected channel and the one in the URL the same while the page is in front. If they differ when the page
 * opens, the children render only after the switch.
 */
export function RealityChannelRouteSync({ possibleRealityChannels, children }: Props) {
  const { location, params, navigate } = useRouter()
  const { isInteractive } = useQuillmarPage()
  const { selectedRealityChannelId, isChosen, changeSelectedRealityChannel } = useSelectedRealityChannel()
  const { realityChannelId } = params
  const isApart =
    isInteractive && realityChannelId !== undefined && realityChannelId !== selectedRealityChannelId

  const followAddress = useEffectEvent(() => {
    const channel = possibleRealityChannels.find(({ id }) => id === realityChannelId)
    if (isApart && channel) changeSelectedRealityChannel(channel)
  })
  const followSelection = useEffectEvent(() => {
    if (!isApart || !selectedRealityChannelId) return
    const isMap = isMapPath(location.pathname)
    const getPath = isMap ? getChannelMapPath : getActivityCenterPath
    navigate(getPath(selectedRealityChannelId), { replace: true, keepSearch: isMap })
  })

  // A channel that the person selected while the page was loading wins over the one in the URL.
  const outdatedId = useRef(isChosen ? realityChannelId : undefined)
  const [isInStep, setIsInStep] = useState(!isApart)
  useEffect(() => {
    setIsInStep(true)
    if (realityChannelId === outdatedId.current) return followSelection()
    outdatedId.current = undefined
    followAddress()
  }, [realityChannelId])

  const followed = useRef(selectedRealityChannelId)
  useEffect(() => {
    if (followed.current === selectedRealityChannelId) return
    followed.current = selectedRealityChannelId
    followSelection()
  }, [selectedRealityChannelId])
  return isInStep ? children : <UIDelayedSpinner />
}
