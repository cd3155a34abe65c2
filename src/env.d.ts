/// <reference types="vite/client" />

interface ImportMetaEnv {
  readonly TEXTS_VERSION: string
  readonly [setting: `QUILLMAR_${string}` | `MRL_${string}`]: string | undefined
}
