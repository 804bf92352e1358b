import { gameAddress, testAddress } from '../addresses'

interface Host {
  /** A text id, with `number` as its argument. */
  text: string
  number?: number
  address: string
  serverId?: number
}

/** The servers that the developer login offers. `VITE_DEVELOPER_HOSTS` lists the addresses of the first seven. */
export function Hosts(): Host[] {
  const named: string[] = (import.meta.env.VITE_DEVELOPER_HOSTS ?? '').split(',')
  const inHouse: Omit<Host, 'address'>[] = [
    { text: 'dev_host_develop', serverId: 1 },
    { text: 'dev_host_test', serverId: 2 },
    { text: 'dev_host_review' },
    ...[1, 2, 3, 4].map(number => ({ text: 'dev_host_desk', number })),
  ]
  return [
    ...inHouse.map((host, i) => ({ ...host, address: named[i] || testAddress(host.serverId ?? 1) })),
    { text: 'dev_host_live', number: 1, address: gameAddress(1) },
    { text: 'dev_host_live', number: 2, address: gameAddress(2), serverId: 2 },
  ]
}
