import { digests } from './digests'

/** The signature of a request to the share manager. The local server checks it by the same rule. */
export function signatureOf(params: Record<string, unknown>, prefix: string, suffix: string): string {
  const names = Object.keys(params).filter(name => name !== 'act' && name !== 'sign')
  const pairs = names.sort().map(name => `${name}=${params[name]}`)
  return digests.hex_md5(prefix + pairs.join('') + suffix)
}
