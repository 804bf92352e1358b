/*
 * Shows one world site in a popup and turns taps into marches, scouting, chat links and further
 * panels. onShow stores the site id, and UpdateView looks up the record by it, keeps it in
 * SiteData and redraws everything. Update events run UpdateView again, while the countdown and
 * most tap handlers work from the record kept last. Taps that lead to a march or to scouting pass
 * mayMarch first.
 */
import { EventId, GameDefine } from '@/core/const'
import { HOUR } from '@/core/const/time'
import { WorldSiteState } from '@/core/const/world'
import { LOCAL, levelText } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { PER_CENT } from '@/core/tools/rules/prices'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { WorldSiteData } from '@/data/world'
import type { Label, Node, Point, Sprite } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { tip, UI } from '@/ui'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import * as tileChecks from '@/ui/worldMap/checks'
import { isAllied } from '@/ui/worldMap/rules'
import { getWorldSiteStateText } from '@/ui/worldMap/stateLooks'
import { ShowWorldSiteView } from '../garrison/openGarrison'
import { checkInAlliance, WorldSiteMarch } from '../siteMarch'
import { ALL_SITES, pictureOf } from '../sites'
import { StrongholdPopup } from './StrongholdPopup'
import { confirmSiteAttack } from './siteWarnings'

const { FIGHT, PEACE } = WorldSiteState

/** The popup of a world site. Opened from the minimap, it only shows the site and leads there. */
export class WorldSitePanel extends StrongholdPopup {
  static override readonly hears = hearing<WorldSitePanel>({
    WorldSite_Update: 'UpdateView',
    [EventId.AllianceDataUpdate]: 'UpdateView',
  })

  SiteIcon!: Sprite
  LabSiteLevel!: Label
  LabCoinProduct!: Label
  btnCollecting!: Node
  btnReinForce!: Node
  BtnNoAlliance!: Node
  BtnSetting!: Node
  /** Stands in place of the buttons while there is nothing to do. */
  idleNode!: Node

  private SiteId = 0
  private SiteData: WorldSiteData | undefined

  override onShow(para: [siteId: number, anchor?: Point, districtId?: number]): void {
    super.onShow(para)
    const [siteId, anchor, districtId] = para
    this.SiteId = siteId
    // Has to run before UpdateView, because it sets DistictId, from which showButtons learns
    // whether the popup was opened from the minimap.
    this.open(anchor, districtId)
    this.UpdateView(siteId)
  }

  /**
   * Called without an id it redraws, and with another site's id it does nothing. If the record is
   * missing, the popup keeps what it showed before.
   */
  UpdateView(siteId = ALL_SITES): void {
    const site = DATA.UserData.getWorldSitgeById(this.SiteId)
    if (!site || (siteId !== ALL_SITES && !sameId(siteId, this.SiteId))) return
    this.SiteData = site
    const { Owner: owner, DistrictData: district, X: x = 0, Y: y = 0 } = site
    this.showButtons(site)
    this.showPlace(site.SiteUserName, { x, y })
    // Player and alliance are tested separately. A Uid of 0 gives the substitute text and no
    // avatar; an Aid of 0 leaves the alliance name empty and hides the badge.
    this.showOccupant({
      name: owner.Uid > 0 ? owner.Name : LOCAL.getText('101056'),
      avatar: owner.Uid > 0 ? owner.PlayerInfo.getDisplayAvatarUrl() : undefined,
      alliance: owner.Aid > 0 ? { name: owner.AName, tag: owner.ATage, totem: owner.ATotem } : undefined,
    })
    this.LabState.text = getWorldSiteStateText(site.State)
    this.LabCoinProduct.text = GameTools.GetLargeNumberShow(coinYield(site))
    if (district) this.LabSiteLevel.text = levelText(district.stronghold_level)
    UpdateSpriteFrame(pictureOf(site), this.SiteIcon)
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    this.showTimeLeft(GameTools.getSimpleTimeShow((this.SiteData?.Time ?? 0) - DATA.ServerTime))
  }

  // ── taps ──

  onCollectClick(): void {
    if (this.SiteData && checkInAlliance()) this.showGarrison()
  }

  onReinforceClick(): void {
    if (this.mayMarch()) this.showGarrison()
  }

  onScoutClick(): void {
    if (this.mayMarch()) this.scout()
  }

  onAttackClick(): void {
    const site = this.SiteData
    if (!site || !this.mayMarch()) return
    const { UserData } = DATA
    const isFirst = UserData.getWorldSiteNumOwned(UserData.Alliance.Aid) === 0
    // An alliance that holds no site yet can start only at level 1: with none held, level 2 ends
    // here with the tip. A missing level becomes NaN, which is not above 1, and passes.
    if (isFirst && Number(site.DistrictData?.stronghold_level) > 1) return tip('wonder_044')
    confirmSiteAttack(site, () => {
      WorldSiteMarch(site)
      // The callback runs only after the player has agreed, and by then the popup may already be
      // gone.
      if (this.isLive()) this.close()
    })
  }

  onNoAllianceClick(): void {
    tip('wonder_037')
  }

  onMiniMapJumpClick(): void {
    // Sends the row id that the minimap passed in, not the site id.
    EVENT.emit('MiniMapViewToWorldSite', this.DistictId)
    this.close()
  }

  onSettingClick(): void {
    UI.OpenUI('WorldSiteSettingPanel', this.SiteId)
  }

  onHistoryClick(): void {
    tip('110015')
  }

  chatLinkShareClick(): void {
    if (this.SiteData) this.share(pictureOf(this.SiteData))
  }

  onInfoClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('wonder_040'), LOCAL.getText('102670'))
  }

  /**
   * Opened from the map by a member of an alliance, exactly one of SelfNode, OtherNode and
   * idleNode shows: another alliance's site gives OtherNode in FIGHT and idleNode in any other
   * state. Without an alliance BtnNoAlliance takes their place, and on the minimap all four stay
   * hidden.
   */
  private showButtons({ Owner, State }: WorldSiteData) {
    const isOurs = isAllied(Owner.Aid)
    const acts = !this.isOnMinimap && DATA.UserData.Alliance.Aid > 0
    this.SelfNode.active = acts && isOurs
    this.btnCollecting.active = State === PEACE
    this.btnReinForce.active = State === FIGHT
    this.OtherNode.active = acts && !isOurs && State === FIGHT
    this.idleNode.active = acts && !isOurs && State !== FIGHT
    this.BtnNoAlliance.active = !acts && !this.isOnMinimap
    // Depends on ownership alone, so unlike the button groups above it also shows on the minimap.
    this.BtnSetting.active = isOurs
  }

  /** False, after a tip, without an alliance and at another alliance's site in peace. */
  private mayMarch(): boolean {
    const site = this.SiteData
    if (!site || !checkInAlliance()) return false
    return tileChecks.check(site.State !== PEACE || isAllied(site.Owner.Aid), 'wonder_041')
  }

  private showGarrison() {
    ShowWorldSiteView(this.SiteId)
    this.close()
  }
}

/** The coins that the player would gather there in an hour. */
function coinYield({ DistrictData: district }: WorldSiteData): number {
  const { Level, Buff } = DATA.UserData
  // A level without a table row counts as speed 0.
  const speed = TABLE.getTableDataById('player_level', Level)?.gather_coin_speed ?? 0
  // The multiplier is a share of PER_CENT: one equal to PER_CENT leaves speed * HOUR, and one half
  // as large gives half of that.
  const plain = district ? (speed * district.gather_multiplier * HOUR) / PER_CENT : speed
  const { BuffType, ResourceType } = GameDefine
  // Rounded down only after the buff, so fractions of the plain yield still count towards it.
  return Math.floor(
    Buff.getValueWithBuff(plain, BuffType.WorldGatherSpeed, true, 'ResourceType', ResourceType.Coin),
  )
}
