import { type PropsWithChildren, useState } from 'react'
import { useLocation } from 'react-router'
import { EntryPointPathnameContext } from './EntryPointPathnameContext'

export function EntryPointPathnameProvider({ children }: PropsWithChildren) {
  const { pathname } = useLocation()
  const [entryPointPathname] = useState(pathname)
  return <EntryPointPathnameContext value={entryPointPathname}>{children}</EntryPointPathnameContext>
}
