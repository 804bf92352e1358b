import type { Device } from './Device'
import { HeadlessDevice } from './HeadlessDevice'

let installed: Device | undefined

export function installDevice(next: Device): void {
  installed = next
}

/** The device in use; a headless one unless the page has put its own in place. */
export function device(): Device {
  installed ??= new HeadlessDevice()
  return installed
}
