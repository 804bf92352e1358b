import { LOCAL, levelText } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Label, type Node, Sprite } from '@/engine'
import { AnnouncingUI } from '@/ui/base'
import { MainUI } from '../main/MainUI'
import { readOpenings, showPreview } from '../openings/previews'

/** Seconds before a tap closes it: the player may have been tapping something else. */
const PAUSE = 1.5

/** Celebrates a new level, and shows what it opens. */
export class LevelUpPopUpPanel extends AnnouncingUI {
  static readonly updateIcon = showPreview

  sprHead!: Sprite
  lblLevel1!: Label
  lblLevel2!: Label
  /** One child per slot, with backgrounds for features unlocked now and later. */
  nodeBg!: Node
  /** The same for title, description and level. */
  nodeDesc!: Node
  nodeIcon!: Node
  private btnSwitch = false

  override cpnStart(): void {
    this.refreshView()
  }

  refreshView(): void {
    const { Level, PlayerInfoData } = DATA.UserData
    SOUND.playClip(SoundPath.Player_LevelUp)
    this.cpnScheduleOnce(this, () => (this.btnSwitch = true), PAUSE)
    UpdateSpriteFrameByWXUrl(PlayerInfoData.playerInfo.getDisplayAvatarUrl(), this.sprHead)
    this.lblLevel1.text = levelText(Level - 1)
    this.lblLevel2.text = levelText(Level)
    const openings = readOpenings(TABLE.getTableDataById('player_level', Level)?.levelup_show)
    for (const [i, slot] of this.nodeBg.children.entries()) {
      const opening = openings[i]
      const [desc, icon] = [this.nodeDesc.children[i]!, this.nodeIcon.children[i]!]
      slot.active = desc.active = icon.active = opening !== undefined
      if (!opening) continue
      const isNow = opening.level === Level
      const [now, later] = slot.children as [Node, Node]
      now.active = isNow
      later.active = !isNow
      const [title, words, level] = desc.getComponentsInChildren(Label) as [Label, Label, Label]
      title.text = LOCAL.getText(opening.title)
      words.text = LOCAL.getText(opening.desc)
      level.text = LOCAL.getText('unlock_level', opening.level)
      level.node.active = !isNow
      showPreview(opening.type, opening.id, icon.getComponentInChildren(Sprite))
    }
  }

  onClickCloseBtn(): void {
    if (this.btnSwitch) this.close()
  }

  /** The energy refill animation waits until this panel closes, by whatever route. */
  override cpnDisable(): void {
    super.cpnDisable()
    MainUI.Instance?.LevelUpUpdateEnergy()
  }
}
