/** Where this game's servers are, as addresses without a path. Whoever deploys it says so. */
export const servers = {
  /** Two hosts with the same files: when one fails, the other is asked. */
  resources: ['', ''],
  list: '',
  testList: '',
}

export const RESOURCE_PATH = '/varnhold/online'
export const LIST_PATH = '/appServerListServlet'
