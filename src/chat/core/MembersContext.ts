import { createContext } from 'react'
import type { Person } from '@/ui/people/PeopleContext'

/** Who is in the conversation now. The signed-in person comes first. Empty for chats that are open to many. */
export const MembersContext = createContext<readonly Person[]>([])
