import { EventId } from '@/core/const'
import { levelText } from '@/core/local'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, ProgressBar, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'

/** Share of the bar that is hidden behind the avatar, and so is filled at the start of a level. */
const COVERED = 0.3

/** Total experience at which a level ends. */
const endOf = (level: number) => TABLE.getTableDataById('player_level', level)?.exp

/** Total experience at which a level begins. */
const startOf = (level: number) => (level > 1 ? (endOf(level - 1) ?? 0) : 0)

/** The player's avatar, level and experience. New experience fills the bar little by little, once it has arrived. */
export class ExpProgress extends ComponentBase {
  /** True while experience icons are still flying to the bar. */
  static UpdateLock = false
  static Instance: ExpProgress | null = null

  LabLevel!: Label
  ProgressBar!: ProgressBar
  PlayerIcon!: Sprite
  // The displayed values; negative before the first draw.
  CurrExp = -1
  CurrLevel = -1
  private isInBattle = false

  override cpnEnable(): void {
    ExpProgress.UpdateLock = false
    this.UpdateView()
    ExpProgress.Instance = this
    EVENT.on(EventId.Exp_Lock, lock)
    EVENT.on(EventId.Exp_UnLock, unlock)
    EVENT.on(EventId.PlayerInfo_Update, showAvatar)
    showAvatar()
  }

  override cpnDisable(): void {
    EVENT.off(EventId.Exp_Lock, lock)
    EVENT.off(EventId.Exp_UnLock, unlock)
    EVENT.off(EventId.PlayerInfo_Update, showAvatar)
    ExpProgress.Instance = null
  }

  override cpnUpdate100MS(): void {
    if (!this.isInBattle) this.UpdateView()
  }

  onFMessage_NBattle_Enter(): boolean {
    this.isInBattle = true
    return true
  }

  onFMessage_NBattle_Leave(): boolean {
    this.isInBattle = false
    return true
  }

  /** Advances the displayed experience one step towards the real value. */
  UpdateView(): void {
    const { Exp = 0, Level } = DATA.UserData
    if (ExpProgress.UpdateLock || this.CurrExp === Exp) return
    const isFirst = this.CurrExp < 0
    if (isFirst) this.CurrLevel = Level
    const step = Math.max(1, Math.floor((Exp - this.CurrExp) / 10))
    this.CurrExp = isFirst ? Exp : Math.min(Exp, this.CurrExp + step)
    const level = this.CurrLevel
    const end = endOf(level) ?? Number.POSITIVE_INFINITY
    if (this.CurrExp >= end) this.CurrLevel = Math.min(level + 1, Math.max(Level, level))
    this.draw(end)
  }

  /** The step that reaches a new level shows the old one full. */
  private draw(end: number) {
    const { CurrExp, CurrLevel } = this
    const start = startOf(CurrLevel)
    const [gained, whole] = [Math.max(0, CurrExp - start), end - start]
    const share = Math.min(1, gained / (whole > 0 ? whole : 1))
    const text = levelText(CurrLevel)
    if (this.LabLevel.text !== text) this.LabLevel.text = text
    this.ProgressBar.progress = COVERED + (1 - COVERED) * share
  }
}

const lock = () => (ExpProgress.UpdateLock = true)
const unlock = () => (ExpProgress.UpdateLock = false)

/** A player without an avatar keeps the default picture. */
function showAvatar() {
  const address = DATA.UserData.PlayerInfoData.playerInfo.getDisplayAvatarUrl()
  if (address.trim()) UpdateSpriteFrameByWXUrl(address, ExpProgress.Instance?.PlayerIcon)
}
