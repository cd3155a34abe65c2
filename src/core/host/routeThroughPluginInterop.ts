import { answerValidators, type PluginCall } from './answerValidators'
import { asyncInteropCall } from './asyncInteropCall'
import './hostWindow'

/**
 * A device function, named by plugin and method. The host performs it if it offers it, otherwise `fallback` does. This
 * is decided at every call.
 */
export const routeThroughPluginInterop =
  <Args extends [parameters?: object], Answer>(
    call: PluginCall,
    fallback: (...args: Args) => Promise<Answer>,
  ) =>
  (...args: Args): Promise<Answer> => {
    const [plugin = '', method = ''] = call.split('.')
    const host = window.__QUILLMAR_PLUGIN_INTEROP__?.[plugin]
    if (typeof host?.[method] !== 'function') return fallback(...args)
    return asyncInteropCall(call, (promiseId) => host[method]?.(promiseId, ...args), answerValidators[call])
  }
