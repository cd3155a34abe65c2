import type { ModulePreloadOptions } from 'vite'

/** They are there before any other file is asked for. */
const FIRST_FILES = /\/(rolldown-runtime|index|AppBootstrap|MainAppRoot|kit)-[\w-]{8}\.js$/

/** The files that ask for the first ones. */
const EARLY_HOSTS = /\/(index|AppBootstrap)-[\w-]+\.js$/

/**
 * What a screen's code loads beside it. Each name takes room in the file that can open the screen, so those of files that
 * every page has by then are left out.
 */
export const findPreloadedFiles: NonNullable<ModulePreloadOptions['resolveDependencies']> = (
  _,
  files,
  { hostId },
) => (EARLY_HOSTS.test(hostId) ? files : files.filter((file) => !FIRST_FILES.test(file)))
