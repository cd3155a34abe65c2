import type { ModulePreloadOptions } from 'vite'

/** These have always loaded before any other file is requested. */
const FIRST_FILES = /\/(rolldown-runtime|index|AppBootstrap|MainAppRoot|kit)-[\w-]{8}\.js$/

/** The files that request the first ones. */
const EARLY_HOSTS = /\/(index|AppBootstrap)-[\w-]+\.js$/

/**
 * The files to load together with a screen's code. The file that can open the screen lists their names, which takes up
 * room, so files that every page has by then are left out.
 */
export const findPreloadedFiles: NonNullable<ModulePreloadOptions['resolveDependencies']> = (
  _,
  files,
  { hostId },
) => (EARLY_HOSTS.test(hostId) ? files : files.filter((file) => !FIRST_FILES.test(file)))
