/*
 * Registers, as soon as it is imported, a download handler that fetches .bin files as raw bytes.
 */
import { type DownloadHandler, device, handleDownloads } from '@/engine'

/** Fetches a file as bytes. */
export const arrayBufferHandler: DownloadHandler = ({ url }, callback) => {
  device().request({ url }, answer => (answer.ok ? callback(null, answer.bytes) : callback('load fail')))
}

handleDownloads('bin', arrayBufferHandler)
