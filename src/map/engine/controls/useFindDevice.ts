import { useMissingPositionHelp } from '@/location/position/useMissingPositionHelp'
import { useMapInstance } from '../MapInstanceContext'

/** Returns a function that moves the map to the device. Without a position, it says what people can do about that. */
export function useFindDevice(): () => Promise<void> {
  const { recenterMap } = useMapInstance()
  const showHelp = useMissingPositionHelp()
  return async () => {
    if (!(await recenterMap())) await showHelp()
  }
}
