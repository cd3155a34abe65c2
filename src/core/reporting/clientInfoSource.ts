interface ClientInfo {
  InteropVersion?: number
}

let source = (): ClientInfo => ({})

/** The host bridge provides the info. It reports errors itself, so importing it here would create a cycle. */
export const setClientInfoSource = (getInfo: () => ClientInfo): void => {
  source = getInfo
}

export const getClientInfo = (): ClientInfo => source()
