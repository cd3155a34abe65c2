/** Files by their path in an operation's variables, where the variables themselves hold null. */
export type Uploadables = Record<string, File>

interface FileVariable {
  id: number
  file: null
}

/** For a list of files: `files` goes into the variables at `path`. Without files, both results are absent. */
export const buildUploadables = (
  files: readonly File[] | null | undefined,
  path: string,
): { uploadables?: Uploadables; files?: FileVariable[] } =>
  files?.length
    ? {
        uploadables: Object.fromEntries(files.map((file, index) => [`${path}.${index}.file`, file])),
        files: files.map((_, id) => ({ id, file: null })),
      }
    : {}

export const buildSingleUploadable = (
  file: File | null | undefined,
  path: string,
): Uploadables | undefined => (file ? { [path]: file } : undefined)
