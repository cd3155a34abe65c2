import { accounts } from './accounts/accounts'

/** Everything the backend can do. A new subject is one line here. */
export const subjects = { accounts }

export type BackendData = {
  [Name in keyof typeof subjects]: ReturnType<(typeof subjects)[Name]['createData']>
}

export const createData = (): BackendData => ({ accounts: subjects.accounts.createData() })
