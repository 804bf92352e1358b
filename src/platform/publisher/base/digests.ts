/*
 * Gives MD5 and HMAC-MD5 digests of text as lower-case hex, as Base64, or as a string with one
 * character for each byte.
 */
import { hmac } from '@noble/hashes/hmac.js'
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex } from '@noble/hashes/utils.js'

/** The publisher takes each character by its low 8 bits, not as UTF-8. */
const bytesOf = (text: string) => Uint8Array.from(text.split(''), unit => unit.charCodeAt(0) & 0xff)
const plain = (text: string) => md5(bytesOf(text))
const keyed = (key: string, text: string) => hmac(md5, bytesOf(key), bytesOf(text))
const asText = (digest: Uint8Array) => String.fromCharCode(...digest)
/**
 * `btoa` accepts only characters up to 255, which `asText` guarantees. The 16 bytes encode to 24
 * characters ending in "==", of which 22 remain.
 */
const asBase64 = (digest: Uint8Array) => btoa(asText(digest)).replace(/=+$/, '')

export const digests = {
  hex_md5: (text: string) => bytesToHex(plain(text)),
  b64_md5: (text: string) => asBase64(plain(text)),
  str_md5: (text: string) => asText(plain(text)),
  hex_hmac_md5: (key: string, text: string) => bytesToHex(keyed(key, text)),
  b64_hmac_md5: (key: string, text: string) => asBase64(keyed(key, text)),
  str_hmac_md5: (key: string, text: string) => asText(keyed(key, text)),
}
