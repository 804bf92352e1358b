import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import {
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  hide,
  instantiate,
  type Label,
  type Node,
  type ParticleSystem,
  type Prefab,
  type ProgressBar,
  parallel,
  repeat,
  runAction,
  scaleTo,
  sequence,
} from '@/engine'
import { GuideAreaId, GuideSecAreaId } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { LoadManager, UI } from '@/ui'
import { fightForArea } from './fightForArea'

const { GuideState } = GameDefine
const CAMP = 'ko_prefab/building/pve_enemy_1_4'
/** The tutorial area's fight has a single stage. */
/** The tutorial enemy's line, shaped like a "dialog" row; the classic tutorial reads its line from that table. */
const THREAT = {
  id: 212,
  ui_style: 0,
  type: 1,
  txt: 'newguide12',
  npc_name: 'newguide_name1',
  bi_point: 6511,
}
/** The enemy's entrance, in seconds: each half of the alarm's three blinks, then the camp and the glow under it. */
const [ALARM, RISE, GLOW] = [0.3, 1.2, 0.7]

/** Shows the enemy that defends an area the player has paid for. */
export class TileWar extends ComponentBase {
  monsterNode!: Node
  /** Holds the enemy's camp. */
  monsterContainer!: Node
  monsterRed!: Node
  /** Stages won out of the total. */
  process!: ProgressBar
  monsterLabel!: Label
  warnningNode!: Node
  /** Particles played when the enemy is defeated. */
  sparks!: ParticleSystem
  isOn = false
  /** The enemy has just been revealed and makes its entrance. */
  private isComing = false
  private isLoading = false
  /** True for the tutorial's first fight. */
  isGuided = false
  private areaId = 0
  private enemy: Node | null = null
  private _playingAnimation = false

  begin(areaId: number): void {
    this.areaId = areaId
  }

  /** The war has begun, or its next level has. */
  beginLevel(): void {
    if (this.enemy) this.prepareBattle()
    else this.isComing = true
  }

  /** True while the area is fought for. */
  UpdateState(): boolean {
    const war = DATA.UserData.GetTilePveData(this.areaId)
    this.isOn = war !== undefined && !DATA.UserData.checkAreaUnLock(this.areaId)
    if (!war || !this.isOn) return false
    war.ani = false
    const { order, level_count: count } = war.pve_level
    this.monsterNode.active = true
    this.process.node.active = this.areaId !== GuideAreaId && !this._playingAnimation
    this.process.progress = order / count
    this.monsterLabel.text = `${order}/${count}`
    if (!this.enemy && !this.isLoading) this.EnemyComing()
    return true
  }

  private EnemyComing() {
    this.isLoading = true
    const arrive = (_: unknown, prefab: Prefab | null) => {
      this.isLoading = false
      if (prefab) this.settle(instantiate(prefab))
    }
    LoadManager.loadPrefab(CAMP, arrive, this)
    this.prepareBattle()
  }

  private prepareBattle() {
    DATA.UserData.currentCanOpenAreaId = this.areaId
    EVENT.emit(EventId.DoPreloadFightStaffs, this.areaId)
  }

  private settle(enemy: Node) {
    this.enemy = enemy
    this.monsterContainer.addChild(enemy)
    if (!this.isComing) return
    this.isComing = false
    this._playingAnimation = true
    this.process.node.active = false
    const { warnningNode: alarm, monsterRed: light } = this
    alarm.active = light.active = true
    light.opacity = enemy.opacity = 0
    runAction(alarm, sequence(repeat(3, sequence(fadeOut(ALARM), fadeIn(ALARM))), hide()))
    runAction(light, sequence(delay(6 * ALARM), fadeIn(GLOW)))
    const begin = this.cpnCallFunc(() => this.arrived())
    runAction(enemy, sequence(delay(6 * ALARM), fadeIn(RISE), begin))
  }

  private arrived() {
    this._playingAnimation = false
    this.monsterRed.active = false
    this.UpdateState()
    if (this.isGuided) this.OnClickOpenPVE()
    else UI.openWhenClear(() => this.isLive() && this.isOn && this.OnClickOpenPVE())
  }

  /** Handles a tap on the enemy, which leads to the fight. */
  OnClickOpenPVE(): void {
    const war = DATA.UserData.GetTilePveData(this.areaId)
    if (this._playingAnimation || !war) return
    const { areaId } = this
    const tutorial = service('tutorial')
    if (this.isGuided) return this.introduce()
    if (tutorial.GuideStep === GuideState.PVE) {
      service('analytics').PostUserGuide({ guideid: '7201' })
      return fightForArea(war, areaId)
    }
    SOUND.playClip(SoundPath.Button_CommonYes)
    UI.OpenUI(areaId === GuideSecAreaId ? 'ShougejiShowPanel' : 'PveVsPanel', { pveLvId: war, areaId })
  }

  /** In the tutorial, the enemy's dialog plays before the fight. */
  private introduce() {
    this.isGuided = false
    const tutorial = service('tutorial')
    tutorial.say(tutorial.playerNewGuide() ? THREAT : TABLE.getTableDataById('dialog', 5))
    tutorial.changeGuideSetp()
  }

  /** Plays the enemy's defeat, for one stage or for the whole area. */
  burst(): void {
    SOUND.playClip(SoundPath.Battle_Win)
    // After one level the bar shows the next.
    if (!this.isOn) this.process.node.active = false
    this.sparks.restart()
    if (this.enemy && !this.isOn) runAction(this.enemy, parallel(scaleTo(0.3, 0.2), fadeTo(0.3, 0)))
  }
}
