import { type PropsWithChildren, useState } from 'react'
import { useNavigate } from '../navigation/useNavigate'
import { createUtmSource } from './createUtmSource'
import { UtmSourceContext } from './UtmSourceContext'

export function UtmSourceProvider({ children }: PropsWithChildren) {
  const navigate = useNavigate()
  const [utmSource] = useState(() => createUtmSource(navigate))
  return <UtmSourceContext value={utmSource}>{children}</UtmSourceContext>
}
