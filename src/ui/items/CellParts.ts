import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Button, Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { markShort } from './markShort'

type Maybe<T> = T | null | undefined

const GROUNDS = ['bg_icon_white', 'bg_icon_green', 'bg_icon', 'bg_icon_purple', 'bg_icon_yellow']

/** What an item cell is drawn with. Panels bring cells of their own that lack some parts. */
export abstract class CellParts extends ComponentBase {
  /** The ground, coloured by quality. */
  Bg: Sprite | null = null
  PropIcon: Sprite | null = null
  ResIcon: Sprite | null = null
  /** A unit or a building. */
  ArmyIcon: Sprite | null = null
  HeroIcon: Sprite | null = null
  /** The frame of a fragment, which its child "patch" shows. */
  HeroPatchNode: Node | null = null
  HeroPatchIcon: Sprite | null = null
  /** A few letters over the picture: "5 min", or a level. */
  LabEffect: Label | null = null
  LabEffectBg: Node | null = null
  NumberNode: Node | null = null
  LabNumber: Label | null = null
  skillQualityBg: Sprite | null = null
  skillQualityDes: Label | null = null
  /** A name below the cell. */
  nameOrDesLayout: Node | null = null
  nameOrDesLabel: Label | null = null
  /** Marks the chosen one; the cell's owner shows it. */
  choiceBg: Node | null = null
  icon_bg_180: Node | null = null
  propItemButton: Button | null = null

  UpdateQuality(quality: number): void {
    this.picture(this.Bg, `image/mainui_old/${GROUNDS[quality - 1] ?? 'bg_icon'}`)
  }

  /** Call it before a cell of a list shows another kind of thing. */
  clear(): void {
    const { PropIcon, ResIcon, ArmyIcon, HeroIcon, HeroPatchNode, skillQualityBg, NumberNode } = this
    for (const part of [PropIcon, ResIcon, ArmyIcon, HeroIcon, HeroPatchNode, skillQualityBg, NumberNode])
      this.show(part, false)
    this.UpdateQuality(0)
    this.warn(false)
    this.caption('')
  }

  protected picture(sprite: Maybe<Sprite>, path: string): void {
    if (sprite) GameTools.setSpriteFrame(path, sprite)
  }

  protected show(part: Maybe<Node | Sprite>, isShown: boolean): void {
    if (part) ('node' in part ? part.node : part).active = isShown
  }

  protected gray(sprite: Maybe<Sprite>, isGray: boolean): void {
    if (sprite) sprite.gray = isGray
  }

  protected write(label: Maybe<Label>, text: string): void {
    if (label) label.text = text
  }

  protected number(text: string): void {
    this.write(this.LabNumber, text)
  }

  protected warn(isShort: boolean): void {
    if (this.LabNumber) markShort(this.LabNumber, isShort)
  }

  protected caption(textId: Maybe<string>): void {
    this.write(this.LabEffect, textId ? LOCAL.getText(textId) : '')
    this.show(this.LabEffectBg, !!textId)
  }

  /** A picture, or with a quality a fragment in its frame. */
  protected itemPicture(path: string, fragment: number | null): void {
    const isWhole = fragment === null
    this.show(this.PropIcon, isWhole)
    this.show(this.HeroPatchNode, !isWhole)
    this.picture(isWhole ? this.PropIcon : this.HeroPatchIcon, path)
    if (isWhole) return
    const frame = this.HeroPatchNode?.find('patch')?.getComponent('Sprite') as Maybe<Sprite>
    this.picture(frame, `image/hero/hero_chip_${fragment}`)
  }
}
