import type { HeroRecord } from '#/protocol/heroes'
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { service } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { heroStats, LAST_STAR, levelCap } from './heroStats'

export enum HeroState {
  Default,
  March,
}

/**
 * A hero as the server sends it, with what its level and stars make of it. A row of the table "hero" can stand in
 * for the server's record: that is a hero still to be won, of star 0.
 */
export class HeroData {
  readonly Id: number
  readonly Level: number
  /** Gathered toward the next level, of `NeedExp`. */
  readonly Exp: number
  readonly Star: number
  /** Steps done toward the next star, of `StarExpMax`. */
  readonly StarExp: number
  readonly StarExpMax: number
  readonly State: HeroState
  /** 1 for a hero that defends the city. */
  readonly ServerDef: number
  /** The open slots; one without a skill has the id 0. */
  readonly ExtraSkill: { skillId: number; level: number }[]
  readonly Talents: { talentId: number; ttsr: number; tmpTalentId: number }[]

  readonly Name: string
  readonly Tag: string
  readonly Type: number
  readonly Quality: number
  readonly Skill: number
  readonly BgType: string
  /** The ways to its shards, by number: "1,2". */
  readonly Source: string
  readonly IsShow: number

  readonly War: number
  readonly Def: number
  readonly Command: number
  readonly Power: number
  readonly MaxLevel: number
  readonly NeedExp: number
  /** Shards for the next step; for a hero still to be won, for the hero itself. */
  readonly NeedPatchCnt: number
  /** The item that is its shard; 0 without one. */
  readonly PatchId: number

  Icon = ''
  Bust = ''
  SkinId = 0

  constructor(data: Partial<HeroRecord>) {
    this.Id = Number(data.id ?? 0)
    this.Level = data.level ?? 1
    this.Exp = NumUtil.toInt(data.levelExp)
    this.Star = data.star ?? 0
    this.StarExp = NumUtil.toInt(data.starExp)
    this.State = data.state ?? 0
    this.ServerDef = data.def ?? 0
    this.ExtraSkill = (data.skills ?? []).map(skill => ({ ...skill, skillId: Number(skill.skillId ?? 0) }))
    this.Talents = (data.talents ?? []).map(talent => ({
      ...talent,
      talentId: Number(talent.talentId ?? 0),
      tmpTalentId: Number(talent.tmpTalentId ?? 0),
    }))

    const row: Partial<RowOf<'hero'>> = this.row ?? {}
    this.Name = row.name ?? ''
    this.Tag = row.label ?? ''
    this.Type = row.type ?? 1
    this.Quality = row.quality ?? 0
    this.Skill = row.skill ?? 0
    this.BgType = row.backGround ?? ''
    this.Source = row.source ?? ''
    this.IsShow = row.is_show ?? 0

    const stats = heroStats(row, this.Level, this.Star, this.StarExp)
    this.StarExpMax = stats.steps
    this.War = stats.war
    this.Def = stats.def
    this.Command = stats.command
    const skill = TABLE.getTableDataById('hero_skill', String(this.Skill))
    this.Power = skill ? this.War + this.Def + this.Command + skill.power : 0

    this.MaxLevel = levelCap(this.Star)
    this.NeedExp = needAt(this.Level, `exp${this.Quality}`) ?? 0
    this.NeedPatchCnt = needAt(this.Star, `star${this.Quality}`) ?? row.fragmentsNumber ?? 0
    const { HeroPatch } = GameDefine.ItemType
    this.PatchId = TABLE.getTableByKey('item', 'type', HeroPatch, 'para1', this.Id)?.[0]?.id ?? 0
    this.UpdateSkin(Number(data.skinId ?? 0))
  }

  get PatchCnt(): number {
    return service('userData').getItemAmount(this.PatchId)
  }

  /** Enough shards for the next step, or to win the hero. */
  get CanStarRise(): boolean {
    return this.Star < LAST_STAR && this.NeedPatchCnt <= this.PatchCnt
  }

  /** A skin that this platform doesn't show leaves the pictures as they are. */
  UpdateSkin(id: number): void {
    this.SkinId = id
    const look = id ? shownSkin(id) : this.row
    this.Icon = look?.hero_icon ?? this.Icon
    this.Bust = look?.hero_tachie ?? this.Bust
  }

  private get row() {
    return TABLE.getTableDataById('hero', String(this.Id))
  }
}

/** A column of "hero_level": the experience to the next level, or the shards for the next step, by quality. */
export function needAt(level: number, column: `exp${number}` | `star${number}`): number | undefined {
  const row: Record<string, unknown> | undefined = TABLE.getTableDataById('hero_level', level)
  return row && Number(row[column] ?? 0)
}

/** The row of a skin, if this platform may show it. */
export function shownSkin(id: number) {
  const skin = TABLE.getTableDataById('hero_skin', String(id))
  const platforms = String(skin?.plat ?? '')
  return !platforms || platforms.split('|').includes(service('platform').platformSID) ? skin : undefined
}
