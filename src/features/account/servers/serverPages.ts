import type { ServerData } from '@/data/player/ServerData'

/** The tabs before the numbered pages. */
export const Tab = { Characters: -1, Recommended: 0 } as const

const PAGE = 10
const FULL = 3

export const pageCount = (servers: readonly ServerData[]): number =>
  Math.max(Math.ceil(servers.length / PAGE), 1)

export const idsOnPage = (page: number): [first: number, last: number] => [PAGE * (page - 1) + 1, PAGE * page]

/** The recommended servers by falling rate, or those of a page by rising id. */
export function serversOn(tab: number, servers: readonly ServerData[]): ServerData[] {
  const byId = servers.filter(({ Rate }) => Rate != null).sort((a, b) => a.Id! - b.Id!)
  if (tab === Tab.Recommended) return byId.filter(({ Rate }) => Rate! > 0).sort((a, b) => b.Rate! - a.Rate!)
  const [first, last] = idsOnPage(tab)
  return byId.filter(({ Id }) => Id! >= first && Id! <= last)
}

/** The position, from 1, of the first of the "|"-separated thresholds that the rate reaches. */
export const getStateByRate = (rate: number, thresholds: string): number =>
  thresholds.split('|').findIndex(least => rate >= Number.parseFloat(least)) + 1 || FULL
