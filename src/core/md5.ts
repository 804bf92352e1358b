import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** The MD5 digest in lower-case hexadecimal. A text counts as UTF-8. */
export const md5Hex = (content: string | Uint8Array): string =>
  bytesToHex(md5(typeof content === 'string' ? utf8ToBytes(content) : content))
