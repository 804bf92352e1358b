import { servers } from '@/platform'

// Whoever deploys the game names these at the build. Addresses that the build leaves out default to the server list's host.

const socketHost = (host: string) => host.replace(/^http/, 'ws').replace(/\/+$/, '')

export const gameAddress = (serverId: number): string =>
  `${socketHost(import.meta.env.VITE_GAME_HOST || servers.list)}/s${serverId}`

export const testAddress = (serverId: number): string => `${socketHost(servers.testList)}/s${serverId}`

export const storePage = (): string => import.meta.env.VITE_STORE_PAGE || `${servers.list}/`
