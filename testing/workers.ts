import { availableParallelism } from 'node:os'

/** How many tests run at the same time: one per core, unless the environment says otherwise. */
export const WORKERS = Number(process.env.TEST_WORKERS) || availableParallelism()
