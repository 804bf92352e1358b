/** The addresses of this game's servers, without a path. The operator sets them. */
export const servers = {
  /** Two hosts with the same files: when one fails, the other is asked. */
  resources: ['', ''],
  list: '',
  testList: '',
}

/** The hosts that the environment named at the build; `own` stands in for those that it didn't. */
export function deployedServers(own: string): typeof servers {
  const hostOr = (setting: string | undefined, usual: string) => setting?.replace(/\/+$/, '') || usual
  const first = hostOr(import.meta.env.VITE_RESOURCE_HOST, own)
  return {
    resources: [first, hostOr(import.meta.env.VITE_SPARE_RESOURCE_HOST, first)],
    list: hostOr(import.meta.env.VITE_SERVER_LIST_HOST, own),
    testList: hostOr(import.meta.env.VITE_TEST_SERVER_LIST_HOST, own),
  }
}

export const RESOURCE_PATH = '/varnhold/online'
export const LIST_PATH = '/appServerListServlet'

/** The same address on the other of the two resource hosts. One on neither stays as it is. */
export function onOtherHost(address: string): string {
  const [first, second] = servers.resources as [string, string]
  return address.includes(first) ? address.replace(first, second) : address.replace(second, first)
}
