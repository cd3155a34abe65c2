import { build } from 'vite'
import { createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'

process.env.QUILLMAR_DEBUG_BUILD = 'true'

await build({ mode: 'backend', logLevel: 'warn' })
const { origin } = await serve(createBackend(), { port: Number(process.env.PORT ?? 0) })
console.log(`Quillmar runs at ${origin}`)
