import { hostedFile } from '#/content/host'
import { HeadlessDevice, HttpAnswer, installDevice } from '@/engine'
import { replaceService } from '@/framework/service'

/**
 * A device whose network is the resource host, with all tables and texts. Returns it; its `serve` may be changed to
 * lose or spoil files.
 */
export function resourceHost(): HeadlessDevice {
  const device = new HeadlessDevice()
  device.serve = ({ url }) => {
    const file = hostedFile(new URL(url).pathname)
    return new HttpAnswer(file ? 200 : 404, file?.body)
  }
  installDevice(device)
  const settings = { ResourceUrl: 'http://resources', DynResVer: '20191101', DynImgVer: '1.0.0' }
  replaceService('global', { ...settings, UserIconDic: new Map() })
  return device
}
