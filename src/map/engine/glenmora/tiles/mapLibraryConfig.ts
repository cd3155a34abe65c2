interface ServerOptions {
  /** Where the settings of the tile service are. */
  url: string
  /** Returns the `Authorization` header that the service expects. */
  getAuth: () => Promise<string>
  /** What the service is told about the library. */
  payload: string
}

/** A font for names on the ground, in the format that tools for bitmap fonts write. */
export interface FontUrls {
  /** The address of its description, in JSON. */
  fontFamily: string
  /** The address of the picture of its letters, which holds the distances to their outlines. */
  fontTexture: string
}

export interface MapLibraryConfig {
  /** Where the script of the tile workers is. It may be on another site. */
  workerUrl: string
  serverOptions: ServerOptions
  /** Names are written in the one called "default", and not at all without it. */
  fontUrls: Record<string, FontUrls>
}

let config: MapLibraryConfig = {
  workerUrl: '',
  serverOptions: { url: '', getAuth: async () => '', payload: '' },
  fontUrls: {},
}

export const getMapLibraryConfig = (): MapLibraryConfig => config

/** Tells the library where its service is. What is left out stays as it is. */
export function setInternalConfig(changes: {
  workerUrl?: string
  serverOptions?: Partial<ServerOptions>
  fontUrls?: MapLibraryConfig['fontUrls']
}): void {
  config = {
    workerUrl: changes.workerUrl ?? config.workerUrl,
    serverOptions: { ...config.serverOptions, ...changes.serverOptions },
    fontUrls: { ...config.fontUrls, ...changes.fontUrls },
  }
}
