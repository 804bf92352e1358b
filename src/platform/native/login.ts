import { X } from '@/framework/errors'
import { LocalStorageUtils } from '@/framework/storage'
import { AppNativeCall } from './bridge'

type Params = Record<string, any>
type GoOn = () => void

interface LoginOptions {
  /** 1 before the server list, 2 when the game server has answered. */
  step: 1 | 2
  success(result: { code: string }): void
  fail?(error: unknown): void
}

/** What the device keeps of the login between two runs. */
const KEYS = {
  /** The bound account. These three keys are all set, or the player is a guest. */
  token: 'app_serverInfoToken',
  platform: 'app_platformSID',
  channel: 'app_channel',
  /** 1: the server refused the token, so the account has to log in anew. */
  renew: 'app_getToken',
  /** The account's one-time code, until a server list has come. */
  code: 'app_code',
  /** 1: the next server list is to name the account's roles. */
  roles: 'app_rolelist',
  needBind: 'app_needbind',
  /** 1: the server list was asked for as a guest. */
  guest: 'app_device_id',
} as const

type Key = keyof typeof KEYS

const get = (key: Key) => LocalStorageUtils.get(KEYS[key])
const set = (key: Key, value: unknown) => LocalStorageUtils.set(KEYS[key], value)
const forget = (...keys: Key[]) => {
  for (const key of keys) LocalStorageUtils.del(KEYS[key])
}

/** The values, if none of them is missing. */
function all(...keys: Key[]): any[] | undefined {
  const values = keys.map(get)
  return values.every(Boolean) ? values : undefined
}

const boundAccount = () => all('token', 'platform', 'channel')
/** The renewed account whose first server list is still to come. */
const renewedAccount = () => all('code', 'platform', 'channel')
const accountPlatform = (): string => get('platform') || 'appwx'
const channelOf = (platform: string) => `${platform}_${platform}`

/** Identifies the player, by a bound account or else by the device. */
export const login = {
  login({ step, success }: LoginOptions): void {
    const account = boundAccount() ?? renewedAccount()
    if (account) success({ code: account[0] })
    else if (step === 1 && get('renew') === 1 && login.canBindAccount(accountPlatform())) renew(success)
    else loginAsGuest(success)
  },

  /** Adds the player's identity to the server list request. */
  setServerListParam(params: Params): void {
    forget('guest')
    const account = boundAccount()
    const renewed = account ? undefined : renewedAccount()
    if (account) [params.token, params.platform, params.channel] = account
    else if (renewed) [params.code, params.platform, params.channel] = renewed
    else set('guest', 1)
    if (get('roles') === 1) params.rolelist = 1
    forget('roles', 'needBind')
  },

  /** Stores the account that a server list or a binding has confirmed. A guest is identified by the device instead. */
  saveServerToken(token: string, reply?: Params | null): void {
    forget('code')
    if (get('guest') === 1) return forget('guest')
    if (reply?.needbind) set('needBind', reply.needbind)
    const platform = reply?.platform || accountPlatform()
    X.log('saveServerToken', platform)
    if (!token) return
    set('token', token)
    set('platform', platform)
    set('channel', channelOf(platform))
    forget('renew')
  },

  /** The server refused the token: the next login renews it. */
  updateServerToken(goOn: GoOn, owner: object | null = null): void {
    forget('token', 'channel', 'code')
    set('renew', 1)
    goOn.call(owner)
  },

  /** Adds the player's identity to the login request. */
  setLoginParam(params: Params): void {
    const account = boundAccount()
    if (account) [params.serverInfoToken, params.platform] = account
    const needBind = get('needBind')
    if (!needBind) return
    params.needbind = needBind
    forget('needBind')
  },

  /** There is no choice to offer: the account's last role plays on. */
  chooseRoleLogin(goOn: GoOn): void {
    X.log('##LOGIN ROLELIST##')
    goOn()
  },

  /** Also true while the bound account's token awaits renewal. */
  isAccountBound: (): boolean =>
    boundAccount() !== undefined || renewedAccount() !== undefined || get('renew') === 1,

  bindUserAccount: ({ success, fail, platform }: BindOptions): void =>
    AppNativeCall.call_bindUserAccount(success, fail, platform),

  canBindAccount(platform?: string): boolean {
    const canQQ = platform !== 'appwx' && AppNativeCall.call_canSupportQQLogin()
    return canQQ || (platform !== 'appqq' && AppNativeCall.call_canSupportWechatLogin())
  },
}

interface BindOptions {
  success(result: { code: string }): void
  fail(error: unknown): void
  platform?: string
}

function loginAsGuest(success: LoginOptions['success']) {
  AppNativeCall.call_login(code => {
    forget('token', 'platform', 'channel', 'renew', 'code')
    success({ code })
  })
}

function renew(success: LoginOptions['success']) {
  const platform = accountPlatform()
  AppNativeCall.call_bindUserAccount(
    ({ code }) => {
      set('code', code)
      set('platform', platform)
      set('channel', channelOf(platform))
      if (get('renew') !== 1) set('roles', 1)
      forget('renew')
      success({ code })
    },
    () => {
      X.log('GET WX LOGIN TOKEN ERROR')
      forget('renew')
      loginAsGuest(success)
    },
    platform,
  )
}
