import type { SpriteFrame } from '@/engine'
import { provide } from '@/framework/service'

declare module '@/framework/service' {
  interface Services {
    global: GlobalData
  }
}

declare global {
  /** The app's version. The app that holds the game sets it before the game's own code loads. */
  var Game_Version: string | undefined
  /** The version of the game's own files. */
  var GameVersion: string
  /** Whether this is a released game on the players' servers; a development server otherwise. */
  var OnlineServer: boolean
}

globalThis.OnlineServer = false
globalThis.GameVersion = '20191101'

/** Build settings, and state shared by boot, login and loaders. It outlives a game reset. */
export class GlobalData {
  private static inst: GlobalData | undefined

  /** A development run, as the build says. Only it has the developer's gestures, switches, login and error panel. */
  isDevelop = false
  /** No popup opens by itself when the player comes home. Tests and tours set it. */
  skipsWelcome = false
  /** The run's one chance of a welcome popup is used, whichever character has had it. */
  WelcomeUIShowed = false
  /** The app's version, as the app names it. */
  Game_Version = globalThis.Game_Version ?? '1.0.0'
  GameResVersion = globalThis.GameVersion
  /** The version whose data tables and texts are loaded, and that of remote pictures. */
  DynResVer = globalThis.GameVersion
  DynImgVer = '1.0.0'
  /** The file that holds all data tables, on hosts that have one. */
  DynTablePack = ''
  /** Whether the app fetches newer code before it starts. */
  DynResOpen = false
  /** Whether this version is the one that a store's reviewers look at. */
  IsReviewVersion = false

  /** Where remote files lie, and who names the game servers. */
  ResourceUrl = ''
  GetServerListUrl = ''
  GetAllServerDataUrl = ''
  /** 1: the login runs while the game loads, and its reply waits for that. Else it begins afterwards. */
  LoginMode = 1
  /** The platform's login code. */
  token = ''
  /** The name typed into the developer's login. */
  accountId = ''
  /** A developer picks the server by hand. */
  ShowServers = false
  /** Where a player on the move to another server is headed; -1 and empty when there is no such move. */
  changeServerId = -1
  changeServerIp = ''
  /** Bits: 1 when the remote switches are known, 2 when the loading view has shown. */
  LOADING_FLAG = 0

  /** Head pictures that have been loaded, by address. */
  readonly UserIconDic = new Map<string, SpriteFrame>()

  private address = ''

  static getInst(): GlobalData {
    return (this.inst ??= new GlobalData())
  }

  /** See the global of that name, which the app reads too. */
  get OnlineServer(): boolean {
    return globalThis.OnlineServer
  }

  set OnlineServer(isOnline: boolean) {
    globalThis.OnlineServer = isOnline
  }

  /** The game server's whole address. A bare host is completed. */
  get game_ip(): string {
    return this.address
  }

  set game_ip(address: string) {
    this.address = !address || /^wss?:\/\//.test(address) ? address : `wss://${address}/websocket`
  }
}

export const GLOBAL = GlobalData.getInst()
provide('global', () => GLOBAL)
