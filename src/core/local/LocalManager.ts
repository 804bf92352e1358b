import { X } from '@/framework/errors'
import { findService, service, singleton } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { Str } from '@/framework/tool'
import { fetchTexts, type Texts } from './fetchTexts'
import { LANGUAGES, languageIn } from './languages'

declare module '@/framework/service' {
  interface Services {
    local: LocalManager
  }
}

type Value = string | number

const CHOICE = 'localLanguage'
const MONEY = /\{([mn])(\d+)\}/g

/**
 * The texts in the player's language, by id. A text that is missing, or not there yet, shows as its id:
 *
 *     LOCAL.getText('110004', name, coins)
 */
export class LocalManager {
  /** Writes an amount of money as the player's shop does. */
  moneyFormatMethod: ((value: string) => string) | null = null

  private readonly defaultLanguage = languageIn(findService('platform')?.defaultLanguage ?? '') ?? 'zh_cn'
  private current = ''
  /** Null while a language is loading. */
  private texts: Texts | null = null
  private giveUp: (() => void) | null = null
  private waiting: (() => void)[] = []

  static getInst(): LocalManager {
    return service('local')
  }

  get IsLoaded(): boolean {
    return this.texts !== null
  }

  get CurrLang(): string {
    return this.current
  }

  getLanguage(): string {
    return this.current || 'zh_cn'
  }

  /** The bitmap fonts cover only Chinese and English. */
  canUseBMFont(): boolean {
    return ['zh_cn', 'en'].includes(this.getLanguage())
  }

  /** The language of a cold start: the player's choice where there is one. */
  firstSetLanguage(platformDefault: string): void {
    const choice = service('platform').canChangeLaunguage() ? LocalStorageUtils.get<string>(CHOICE) : null
    this.setLanguage(choice || platformDefault)
  }

  /** Calls back once a language is there: what writes its texts only once waits for it. */
  whenLoaded(callback: () => void): void {
    if (this.texts) callback()
    else this.waiting.push(callback)
  }

  /** Loads a language, or another one if it can't be had. While one is on its way, others are refused. */
  setLanguage(request: string): void {
    const wanted = this.match(request)
    if (wanted === this.current || this.giveUp) return
    this.current = wanted
    this.texts = null
    const done = (texts: Texts, code: string) => {
      this.current = code
      this.texts = texts
      this.giveUp = null
      if (code === wanted) LocalStorageUtils.set(CHOICE, code)
      for (const callback of this.waiting.splice(0)) callback()
    }
    this.giveUp = fetchTexts([...new Set([wanted, this.defaultLanguage, ...LANGUAGES])], done)
  }

  /** The player chooses another language: the game starts anew with it. */
  reSetLanguage(request: string): void {
    if (request === this.current) return
    LocalStorageUtils.set(CHOICE, this.match(request))
    try {
      findService('resetGame')?.doResetGame(true)
    } catch (error) {
      X.error('LocalManager  doResetGame  error', error)
    }
  }

  getText(id: Value, ...values: Value[]): string {
    return this.getTextWithParas(id, values)
  }

  /** Fills the amounts of money, then "{0}", "{1}" … in turn: each once, also where an earlier value has brought it. */
  getTextWithParas(id: Value, values: readonly Value[]): string {
    const text = this.texts?.get(String(id))
    if (Str.isEmpty(text)) return String(id)
    return values.reduce<string>(
      (filled, value, place) => filled.replace(`{${place}}`, () => String(value)),
      this.replaceMoneyParams(text!, values),
    )
  }

  /** "{m0}" is the amount that the first value names, "{n30}" that of 30. */
  replaceMoneyParams(text: string, values: readonly Value[]): string {
    return text.replace(MONEY, (place, kind, digits) => {
      const value = kind === 'm' ? values[Number(digits)] : digits.replace(/^0+(?=\d)/, '')
      if (value === undefined) return place
      return this.moneyFormatMethod?.(String(value)) || `<${value}>`
    })
  }

  /** The server writes an id and its values in one: "100037,5|abc". */
  getNetMsgText(serverText: string): string {
    const [id, ...values] = serverText.split(/[,|]/) as [string, ...string[]]
    return this.getTextWithParas(id, values)
  }

  purge(): void {
    this.giveUp?.()
    this.waiting.length = 0
  }

  private match(request: string): string {
    return languageIn(request) ?? this.defaultLanguage
  }
}

export const LOCAL = singleton('local', () => new LocalManager(), { isImpersonal: true })

// For the developer's console.
Object.assign(globalThis, { LOCAL })
