/** The name of a failure is also the key of its message. */
export enum FileValidationResult {
  VALID = 0,
  INVALID_FILE_TYPE = 1,
  INVALID_FILE_SIZE_TOO_LARGE = 2,
}
