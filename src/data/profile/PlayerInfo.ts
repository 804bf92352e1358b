import type { Profile } from '#/protocol/profile'
import { EventId, GameDefine } from '@/core/const'
import { readJson } from '@/core/tools/values/readJson'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { RequestId } from '@/net/ids'

/** What the platform calls differently than the game. */
const PLATFORM_KEYS: Record<string, string> = { avatarUrl: 'headimgurl', nickName: 'nickname' }

/**
 * How any player is shown, the own one or another. What the player chose in the game comes before what the
 * platform knows, and everything may be missing.
 */
export class PlayerInfo {
  private profile: Profile = {}

  constructor(profile?: Profile | string | null) {
    this.update(profile)
  }

  get data(): Profile {
    return this.profile
  }

  /** Always true: there is a profile to show, if only of defaults. Ask `getDisplayName` for a real one. */
  get isEmpty(): boolean {
    return true
  }

  get username(): string {
    return this.profile.username || ''
  }

  get nickname(): string {
    return this.profile.nickname || ''
  }

  get avatarurl(): string {
    return this.profile.avatarurl || ''
  }

  get headimgurl(): string {
    return this.profile.headimgurl || ''
  }

  get province(): string {
    return this.profile.province || ''
  }

  get gender(): GameDefine.TPlayerGender {
    return this.profile.usergender || this.profile.gender || GameDefine.TPlayerGender.Unknow
  }

  /** The row of "dress_headframe" that another player wears; the own one is `UsingHeadFrame`. */
  get headFrame(): number {
    return Number(this.profile.headFrame) || 0
  }

  get level(): number {
    return this.profile.level || 1
  }

  /** Whether the platform has supplied the player's nickname and picture. */
  get authorized(): boolean {
    return Boolean(this.nickname && this.headimgurl)
  }

  getDisplayName(otherwise = ''): string {
    return this.username || this.nickname || otherwise
  }

  getDisplayAvatarUrl(otherwise = ''): string {
    return this.avatarurl || this.headimgurl || otherwise
  }

  /**
   * Takes a profile as an object or JSON text and ignores anything else; `copy` merges it in. Returns true
   * when the user name merely duplicated the nickname and was removed.
   */
  update(profile?: Profile | string | null, copy = false): boolean {
    const given: Profile | null | undefined = typeof profile === 'string' ? parsed(profile) : profile
    if (!given || typeof given !== 'object') return false
    const copied = uploads() && given.username === given.nickname
    if (copied) given.username = ''
    this.profile = copy ? Object.assign(this.profile, given) : given
    return copied
  }

  updatePlatformUserInfo(info?: Profile | null): void {
    if (!info) return
    for (const [key, value] of Object.entries(info)) this.profile[PLATFORM_KEYS[key] ?? key] = value
    this.submitPlatformPlayerInfo(info)
    this.updatePlayerInfo()
  }

  /** Sends the platform's raw profile to the server, in editions that define a request for it. */
  submitPlatformPlayerInfo(info: Profile): void {
    const request = findService('platform')?.submitPlatformRequestId?.()
    // The edition chooses both the request and its parameters, so the protocol can't describe them.
    if (request && request > 0) service('net').send<any>(request, info)
  }

  updatePlayerInfo(): void {
    if (!uploads()) return
    service('net').send(RequestId.UpdatePlayerInfo, { playerInfo: JSON.stringify(this.profile) })
    EVENT.emit(EventId.PlayerInfo_Update)
  }

  /** Sets the nickname only if the player has none. */
  initNickName(name: string, upload = true): void {
    this.set('nickname', Str.isEmpty(this.profile.nickname) ? name : this.profile.nickname, upload)
  }

  updateName(name: string, upload = true): void {
    this.set('username', name, upload)
  }

  updateGender(gender: GameDefine.TPlayerGender, upload = true): void {
    this.set('usergender', gender, upload)
  }

  updateAvatar(url: string, upload = true): void {
    this.set('avatarurl', url, upload)
  }

  private set(key: string, value: unknown, upload: boolean) {
    X.log('PlayerInfo', key)
    this.profile[key] = value
    if (upload) this.updatePlayerInfo()
  }
}

/** In other editions, profile changes reach the server through dedicated requests. */
const uploads = () => findService('platform')?.disableOldUpdatePlayerInfo === false

function parsed(text: string): Profile | undefined {
  try {
    return readJson(text)
  } catch {
    return undefined
  }
}
