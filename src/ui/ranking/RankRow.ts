/*
 * Draws one ranking entry into a row and passes a tap on to that entry. `show` keeps the entry it
 * draws, and `btnClick` reads it later, so a tap concerns the entry shown last. Optional parts are
 * reset on each call, which lets one row show another entry.
 */
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { Button, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '../widgets/Avatar'
import type { RankEntry } from './entries'

const MEDALS = ['gold', 'silver', 'copper']

/** One place of a ranking: a row of the list, or the pinned own row. */
export class RankRow extends ComponentBase {
  selfBgSpriteNode!: Node
  /** In the medal's colour, behind the first three places of a list. */
  medalPlate: Sprite | null = null
  rankLabel!: Label
  rankSprite!: Sprite
  head!: Avatar
  badge!: Sprite
  nameLabel!: Label
  areaLabel!: Label
  powerLabel!: Label

  private entry: RankEntry | null = null

  show(entry: RankEntry): void {
    this.entry = entry
    const button = this.node.getComponent(Button)
    if (button) button.enabled = entry.onTap !== undefined
    this.setRankIcon(entry)
    this.selfBgSpriteNode.active = entry.isOwn
    this.nameLabel.text = entry.name
    this.areaLabel.text = entry.note ?? ''
    this.powerLabel.text = entry.scoreText ?? GameTools.GetLargeNumberShow(Math.floor(entry.score))
    if (entry.picture) this.head.showPicture(entry.picture)
    else this.head.show(entry.avatar ?? '', entry.headFrame)
    showOrHide(this.badge, entry.badge)
  }

  btnClick(): void {
    this.entry?.onTap?.()
  }

  private setRankIcon({ rank, rankText }: RankEntry) {
    // Rank 1 reads index 0. Rank 0 and negative ranks read an index below 0, which gives undefined
    // and so no medal.
    const medal = MEDALS[rank - 1]
    const hasMedal = medal !== undefined
    if (this.medalPlate) showOrHide(this.medalPlate, medal && `kit/row_${medal}`)
    showOrHide(this.rankSprite, hasMedal ? `kit/rank_${rank}` : undefined)
    // Rank 0 still shows its label, as "0" unless `rankText` replaces it.
    this.rankLabel.node.active = !hasMedal && rank >= 0
    this.rankLabel.text = rankText ?? String(rank)
  }
}

function showOrHide(sprite: Sprite, path: string | undefined) {
  // Cleared first, so that a row shown again does not keep the picture of its previous entry.
  sprite.spriteFrame = null
  sprite.node.active = Boolean(path)
  UpdateSpriteFrame(path, sprite)
}
