type Bytes = Uint8Array<ArrayBuffer>

const readText = (bytes: Uint8Array, start: number, length: number) =>
  String.fromCharCode(...bytes.subarray(start, start + length))

const viewOf = ({ buffer, byteOffset, byteLength }: Uint8Array) =>
  new DataView(buffer, byteOffset, byteLength)

const UPRIGHT = 1
const ORIENTATION = 0x0112

/** How the camera was held, from 1 to 8. `exif` is a list of the photo's details, in the format of TIFF files. */
function readOrientation(exif: Uint8Array): number {
  const view = viewOf(exif)
  const isLittleEndian = readText(exif, 0, 2) === 'II'
  const list = view.getUint32(4, isLittleEndian)
  const end = list + 2 + 12 * view.getUint16(list, isLittleEndian)
  for (let entry = list + 2; entry < end; entry += 12) {
    if (view.getUint16(entry, isLittleEndian) === ORIENTATION)
      return view.getUint16(entry + 8, isLittleEndian)
  }
  return UPRIGHT
}

function refuseTurned(exif: Uint8Array): void {
  if (readOrientation(exif) !== UPRIGHT) throw new Error('The picture lies on its side')
}

const EXIF = 'Exif\0\0'

/** Segments of a JPEG, by the byte that names them. */
const Segment = { RESTART: 0xd0, END: 0xd9, SCAN: 0xda, JFIF: 0xe0, EXIF: 0xe1, COLOURS: 0xe2, ADOBE: 0xee }

/** A segment that says how the camera was held, and nothing else. */
const writeOrientation = (orientation: number): Bytes => {
  const value = String.fromCharCode(orientation)
  const segment = `\xff\xe1\0\x22${EXIF}MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0${value}\0\0\0\0\0\0`
  return Uint8Array.from(segment, (letter) => letter.charCodeAt(0))
}

/** Within a scan, a zero or a restart's number follows each 0xff. */
function findScanEnd(bytes: Uint8Array, start: number): number {
  let at = bytes.indexOf(0xff, start)
  while (at >= 0 && (bytes[at + 1] === 0 || (bytes[at + 1]! & 0xf8) === Segment.RESTART)) {
    at = bytes.indexOf(0xff, at + 2)
  }
  return at < 0 ? bytes.length : at
}

function pickSegment(segment: Bytes): Bytes[] {
  const kind = segment[1]!
  if (kind === Segment.EXIF) {
    return readText(segment, 4, 6) === EXIF ? [writeOrientation(readOrientation(segment.subarray(10)))] : []
  }
  const isForDrawing =
    kind <= Segment.JFIF ||
    kind === Segment.ADOBE ||
    (kind === Segment.COLOURS && readText(segment, 4, 11) === 'ICC_PROFILE')
  return isForDrawing ? [segment] : []
}

/** Also removes what follows the end: phones put a video there, or the photo once more, with all its details. */
function cutJpeg(bytes: Bytes): Bytes[] {
  const view = viewOf(bytes)
  const parts = [bytes.subarray(0, 2)]
  for (let start = 2, end = 0; start < bytes.length; start = end) {
    const kind = view.getUint8(start + 1)
    if (bytes[start] !== 0xff || kind < 0xc0 || kind === 0xff) throw new Error('The picture is damaged')
    if (kind === Segment.END) return [...parts, bytes.subarray(start, start + 2)]
    end = start + 2 + view.getUint16(start + 2)
    if (kind === Segment.SCAN) end = findScanEnd(bytes, end)
    parts.push(...pickSegment(bytes.subarray(start, end)))
  }
  return parts
}

/** The chunks from which a PNG is drawn, including its colours and animation. */
const PNG_CHUNKS = /^(IHDR|PLTE|IDAT|IEND|tRNS|cHRM|gAMA|iCCP|sBIT|sRGB|cICP|pHYs|acTL|fcTL|fdAT)$/

function cutPng(bytes: Bytes): Bytes[] {
  const view = viewOf(bytes)
  const parts = [bytes.subarray(0, 8)]
  for (let start = 8, kind = ''; kind !== 'IEND'; ) {
    const end = start + 12 + view.getUint32(start)
    kind = readText(bytes, start + 4, 4)
    if (kind === 'eXIf') refuseTurned(bytes.subarray(start + 8, end - 4))
    if (PNG_CHUNKS.test(kind)) parts.push(bytes.subarray(start, end))
    start = end
  }
  return parts
}

const WEBP_CHUNKS = /^(VP8[ LX]|ALPH|ANIM|ANMF|ICCP)$/

/** Blanks the details instead of removing them, since the file's start says how long it is and what it contains. */
function blankWebp(bytes: Bytes): Bytes[] {
  const view = viewOf(bytes)
  const length = 8 + view.getUint32(4, true)
  for (let start = 12, end = 0; start < length; start = end) {
    const kind = readText(bytes, start, 4)
    const content = start + 8
    const size = view.getUint32(start + 4, true)
    end = content + size + (size % 2)
    if (kind === 'EXIF') refuseTurned(bytes.subarray(content, end))
    if (!WEBP_CHUNKS.test(kind)) bytes.fill(0, content, end)
  }
  return [bytes.subarray(0, length)]
}

/** Judges by the content, since many files have a misleading name. */
function cutDetails(bytes: Bytes): Bytes[] {
  const start = readText(bytes, 0, 12)
  if (start.startsWith('\xff\xd8')) return cutJpeg(bytes)
  if (start.startsWith('\x89PNG')) return cutPng(bytes)
  if (/^RIFF.{4}WEBP/s.test(start)) return blankWebp(bytes)
  if (/^(GIF8|BM)/.test(start)) return [bytes]
  throw new Error('This is no picture whose details are known')
}

/**
 * Cameras note in each photo where and when it was taken, and whoever gets the photo could read that. This leaves only
 * the picture, which looks the same. Rejects if that can't be done without redrawing it.
 */
export const withoutPhotoDetails = async (file: File): Promise<File> =>
  new File(cutDetails(new Uint8Array(await file.arrayBuffer())), file.name, { type: file.type })
