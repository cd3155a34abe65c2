import { useReadLocation } from './useNavigate'

/**
 * For requests whose response must not interrupt a person who has gone elsewhere in the meantime. Call the returned
 * function when a request starts. It returns a check that is true as long as the person has stayed.
 */
export function useStillOnPageCheck(): () => () => boolean {
  const readLocation = useReadLocation()
  return () => {
    const { key } = readLocation()
    return () => readLocation().key === key
  }
}
