interface ClientInfo {
  InteropVersion?: number
}

let source = (): ClientInfo => ({})

/** The host bridge says where to ask, since it reports errors itself and so can't be imported from here. */
export const setClientInfoSource = (getInfo: () => ClientInfo): void => {
  source = getInfo
}

export const getClientInfo = (): ClientInfo => source()
