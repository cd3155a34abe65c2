import { availableParallelism } from 'node:os'

/** How many tests run beside each other: one for each core, unless the environment names another number. */
export const WORKERS = Number(process.env.TEST_WORKERS) || availableParallelism()
