import { useReadLocation } from './useNavigate'

/**
 * Tells requests whether the person has gone elsewhere meanwhile, where their response must not interrupt. Call the
 * returned function when a request starts. It returns a check that is true as long as the person has stayed.
 */
export function useLeftPageCheck(): () => () => boolean {
  const readLocation = useReadLocation()
  return () => {
    const { key } = readLocation()
    return () => readLocation().key === key
  }
}
