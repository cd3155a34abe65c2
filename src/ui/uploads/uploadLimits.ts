/** In megabytes of a million bytes. */
export const UPLOAD_COMPRESSION_TARGET_MB = 15

/** The largest file that is accepted, and the size from which pictures are compressed. */
export const MAX_UPLOAD_FILE_SIZE_BYTES = UPLOAD_COMPRESSION_TARGET_MB * 1_000_000
