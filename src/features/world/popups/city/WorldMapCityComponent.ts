/*
 * Fills and drives the popup on a city tile, in one of three variants: the player's own city, an
 * ally's, or anyone else's. `fill` copies the model's record into `cityInfo`, chooses the buttons
 * from it and, unless the city is an ally's, asks the server for its energy. The click methods
 * read the same `cityInfo`, so it has to be set before they run. Scouting and marches pass through
 * a chain of checks that stops at the first failure; an attack or a rally then hands its start to
 * `ownShield` as a callback.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, hasGold, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import * as checks from '@/ui/worldMap/checks'
import { isAllied } from '@/ui/worldMap/rules'
import { coordText, TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import type { CityInfo } from '../../model/viewRecords'
import { WMM } from '../../model/WorldMapModel'
import { goHome } from '../../WorldMapController'
import { OwnShield } from '../OwnShield'
import { checkCastleSkins, offerShield } from './ownCity'

const { FunctionKey } = GameDefine
const { check, checkSwitch } = checks

/** How full the bar is for each point of a city's energy. */
const ENERGY_SHARES = [0, 27 / 85, 57 / 85, 1]
/** The height of the strip with the throne's buttons. */
export const KING_STRIP = 60

/** The popup of a city: the player's own, an ally's or an enemy's. */
export class WorldMapCityComponent extends TilePopupUI {
  nameLabel!: Label
  levelLabel!: Label
  powerLabel!: Label
  posLabel!: Label
  icon!: Sprite
  myBtnNode!: Node
  alliBtnNode!: Node
  enemyBtnNode!: Node
  energyPoint!: ProgressBar
  myEnergyPoint!: ProgressBar
  /** Its buttons are hidden at first. */
  BtnLayout!: Node
  /** Holds "BtnOfficial" and "BtnGift". */
  KingNode!: Node
  favoriteBtnNode!: Node

  /**
   * Set by `fill` and completed by the reply in `askForPlayerInfo`, which adds `resource` and
   * `energy` to it.
   */
  private cityInfo!: CityInfo
  private readonly ownShield = new OwnShield(this)
  private readonly infoAsker = new Asker(this)
  private readonly assistanceAsker = new Asker(this)

  protected fill(): boolean {
    const city = WMM.getCityInfoByTileId(this.tileInfo.id)
    if (!city) return false
    this.cityInfo = city
    // The player's own city is ruled out first, so exactly one of the three button nodes below
    // becomes active.
    const isAlly = !city.isOwn && isAllied(city.aid)
    this.myBtnNode.active = city.isOwn
    this.alliBtnNode.active = isAlly
    this.enemyBtnNode.active = !city.isOwn && !isAlly
    const shown = this.buttonNames(isAlly)
    // Matches by node name: a child that `buttonNames` does not list is hidden, so renaming a
    // button node means changing the list too.
    for (const button of this.BtnLayout.children) button.active = shown.includes(button.name)

    this.nameLabel.text = city.name
    this.levelLabel.text = String(city.level ?? '')
    const { power = 0 } = city
    // A missing power counts as 0, and 0 is shown as a text instead of a number.
    this.powerLabel.text =
      power > 0 ? GameTools.GetLargeNumberShow(Math.round(power)) : LOCAL.getText('110139')
    this.posLabel.text = coordText(city.x, city.y)
    if (city.Avatarurl) UpdateSpriteFrameByWXUrl(city.Avatarurl, this.icon)
    this.favoriteBtnNode.active = DATA.UserData.FunctionOn(FunctionKey.Favorite)
    this.KingNode.active = DATA.UserData.mayHonour(city.pid)
    // The popup shifts by the height of the strip only while the strip is visible, so this must
    // follow the line that sets `KingNode.active`.
    this.place(this.KingNode.active ? -KING_STRIP : 0)

    // An ally's city is not asked about, so its energy bar is left as it is and `ShowEnergyTips`
    // depends on what the record already holds.
    if (!isAlly) this.askForPlayerInfo()
    this.ownShield.ask()
    return true
  }

  /**
   * For a city that is neither own nor allied the result depends on the moment: a running shield
   * swaps the plain scout for the super scout, and the rally button needs the hall, an alliance
   * and the unlocked function. That gives two or three buttons.
   */
  private buttonNames(isAlly: boolean): string[] {
    if (this.cityInfo.isOwn) return ['BtnHome', 'BtnShield', 'BtnSkin']
    if (isAlly) return ['BtnVisit', 'BtnAssistance', 'BtnSupply']
    const { UserData } = DATA
    const canRally =
      checks.hasRallyHall() &&
      UserData.Alliance.isInAlliance() &&
      UserData.FunctionOn(FunctionKey.AlliacneAssemlby)
    return [
      this.hasShield() ? 'BtnSuperScout' : 'BtnScout',
      'BtnAttack',
      ...(canRally ? ['BtnAssembly'] : []),
    ]
  }

  /**
   * A missing `shieldTime` counts as 0, which means no shield. The comparison is strict: with a
   * `shieldTime` of 1000 the city is covered at 999 and open at 1000.
   */
  private hasShield(now = DATA.ServerTime): boolean {
    return (this.cityInfo.shieldTime ?? 0) > now
  }

  private get ownerId(): string {
    return String(this.cityInfo.pid)
  }

  // ── the city's energy ──

  private askForPlayerInfo() {
    this.infoAsker.fetch(RequestId.WORLD_GETPLAYER_INFO, { targetId: this.ownerId }).draw(({ data }) => {
      if (!data) return
      Object.assign(this.cityInfo, { resource: data.resource, energy: data.energy })
      // The energy point is an index into the shares: point 2 fills the bar to 57/85, about two
      // thirds. A missing energy or a point outside 0 to 3 gives undefined, and both bars keep
      // their state.
      const share = ENERGY_SHARES[data.energy?.point]
      if (share !== undefined) this.energyPoint.progress = this.myEnergyPoint.progress = share
    })
  }

  ShowEnergyTips(): void {
    const energy = this.cityInfo.energy
    // Until the reply has arrived the record may have no energy, and then there is nothing to
    // explain.
    if (!energy) return
    // The seconds until the next restore, counted from the last sync. With `restoreSec` 600,
    // `syncTime` 1000 and a server time of 1200 it is 400; once the moment has passed it stays at
    // 0 instead of going negative.
    const wait = Math.max(0, energy.restoreSec + energy.syncTime - DATA.ServerTime)
    const isFull = energy.point >= energy.pointMax
    const text = isFull ? '101138' : LOCAL.getText('101139', GameTools.getShortTimeShowSingle(wait))
    UI.OpenUI('DetailDesPanel', this.myEnergyPoint.node, '101184', text)
  }

  // ── the player's own city ──

  onBtnClickHome(): void {
    goHome()
  }

  onBtnHudun(): void {
    // The popup stays open under the item chooser, so its own record may not know of the newest shield.
    offerShield((WMM.getCityInfoByTileId(this.tileInfo.id) ?? this.cityInfo).shieldTime)
  }

  onCastleFaceBtnClick(): void {
    // The check comes before anything opens or closes, so a refused player keeps this popup.
    if (!checkCastleSkins()) return
    UI.OpenUI('CastleFacePopup')
    this.close()
  }

  // ── an ally's ──

  onBtn_Visit(): void {
    service('friendVisit').VisitPlayer(this.ownerId)
  }

  /**
   * After the checks it asks the server how many troops the ally has and can take, and starts the
   * march from the reply, so that the march screen gets current numbers. Without data in the reply
   * no march starts.
   */
  onBtn_Assistance(): void {
    const may =
      checkSwitch(FunctionKey.AlliacneAssemlby, '100349') &&
      check(isAllied(this.cityInfo.aid), 'assistance_allianceinfo') &&
      checks.checkRallyHall() &&
      checks.checkRallySlot()
    if (!may) return
    this.assistanceAsker
      .send(RequestId.Get_Assistance_Data, { beReinforceUid: this.ownerId })
      .draw(({ data }) => {
        if (data)
          this.startMarch(BattleType.PVP_Alliance_Assistance, this.opponent, {
            ...this.target,
            nowNum: data.nowNum,
            maxNum: data.maxNum,
          })
      })
  }

  onBtn_Supply(): void {
    tip('101141')
  }

  // ── an enemy's ──

  onBtn_Scout(): void {
    // The scout button was chosen when the popup was filled. The shield is tested again here
    // because time has passed since then.
    if (checks.checkScoutSwitch() && check(!this.hasShield(), 'public109') && checks.checkScoutEnergy())
      this.sendScout()
  }

  onBtn_SuperScout(): void {
    if (!checks.checkLevel(SETTING.advancedScoutingLevel, '100273')) return
    // Shows the price in a dialog and passes `agree` on as its confirm action, so nothing is spent
    // by asking.
    const ask = (cost: number, agree: () => void) =>
      CONFIRM.ShowView(
        LOCAL.getText('advanced_scout_02', cost),
        LOCAL.getText('advanced_scout_01'),
        this,
        agree,
      )
    // The gold is tested at the moment of sending, against the cost that is handed in.
    const scout = (cost: number) => hasGold(cost) && this.sendScout('WorldMapSuperScout')
    // The price goes in as a function, not as a number, so it can be read again when it is needed.
    agreeOnPrice(() => setting(SETTING.advancedScoutingPrice), ask, scout)
  }

  onBtn_Attack(): void {
    const may =
      checkSwitch(FunctionKey.PVP, '101141') &&
      check(!isAllied(this.cityInfo.aid), '101142') &&
      checkAttackEnergy() &&
      check(!this.hasShield(DATA.ServerFloatTime), '100471')
    // The march is wrapped in a callback, since `ownShield` has to come first; calling
    // `startMarch` directly would skip its warning.
    if (may) this.ownShield.warnBefore(() => this.startMarch(BattleType.PVP, this.opponent, this.target))
  }

  onBtn_Assembly(): void {
    // The same energy and shield conditions as for an attack, plus what a rally needs: the hall,
    // an alliance and a free rally slot.
    const may =
      checkAttackEnergy() &&
      checks.checkRallyHall() &&
      checks.checkInAlliance() &&
      checks.checkRallySlot() &&
      check(!this.hasShield(DATA.ServerFloatTime), 'assembly_shieldhelpinfo')
    if (may)
      this.ownShield.warnBefore(
        () => this.startMarch(BattleType.PVP_Alliance_Assembly_Create, this.opponent, this.target),
        '100114',
      )
  }

  private get opponent() {
    return { name: this.cityInfo.name, avatar: this.cityInfo.Avatarurl }
  }

  /**
   * Shared by attack, rally and assistance; assistance spreads it and adds its two counts.
   */
  private get target() {
    return { enemyInfo: this.cityInfo, marchType: MarchType.ATTACK_PLAYER }
  }

  // ── any city ──

  ShowPlayerInfo(): void {
    // The player's own city opens no info panel.
    if (!this.cityInfo.isOwn) UI.OpenUI('PlayerInfoPanel', this.ownerId)
  }

  onOfficialClick(): void {
    const { pid, name: nickname, Avatarurl: avatarurl } = this.cityInfo
    UI.OpenUI('ThroneOfficialPopup', pid, { nickname, avatarurl })
    this.close()
  }

  onGiftClick(): void {
    UI.OpenUI('ThroneGiftPopup', this.cityInfo.pid)
    this.close()
  }

  chatLinkShareClick(): void {
    const { name, level = 1, a_tag, Avatarurl } = this.cityInfo
    // The chat puts the tag in front of the name by itself.
    const tag = `[${a_tag}]`
    // With the tag "ABC" the name "[ABC]Tom" becomes "Tom"; a name without that prefix goes out
    // unchanged. Leaving the prefix in would show the tag twice.
    const bareName = name.startsWith(tag) ? name.slice(tag.length) : name
    this.shareLink('sendChatLinkPlayer', bareName, level, this.ownerId, a_tag, Avatarurl)
  }
}

/**
 * A function, so the cost is read anew at each click. It may stand below the class because it is
 * called only from click handlers, after the module has loaded.
 */
const checkAttackEnergy = () => checks.checkEnergy(DATA.UserData.getAttackCostEnergy(), '100286')
