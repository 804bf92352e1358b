/*
 * Carries a building through placement, construction and removal. Confirming, cancelling and
 * deleting are passed on to the map, while boxing a decoration asks the server first and drops the
 * record only when the reply is ok. During construction a site node stands in for the figure until
 * the callback brings the figure back.
 */
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { ResFlyCompent } from '@/features/hud'
import { GuideBuildId } from '@/features/tutorial'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { tip } from '@/ui'
import { BUILDING_SITE, BuildingAnime } from '../widgets/BuildingAnime'
import { BuildingItemUtils } from '../widgets/BuildingItemUtils'
import type { BuildingItem } from './BuildingItem'

/** Confirms a new building's placement, shows its site, and removes buildings from the map. */
export class BuildingPlacing {
  private readonly boxing = new SingleRequest()

  /** Handles the player's confirmation of a new building's position. */
  OnSureBuildClick(this: BuildingItem): void {
    const tutorial = service('tutorial')
    if (tutorial.UIGuideStep === 1 && this.BuildingId === GuideBuildId) {
      findService('taskGuide')?.CheckClickTarget(this.NodeByKey('ItemFunctionTile')?.find('BtnSure') ?? null)
      EVENT.emit('onShowTaskTips')
    }
    this.HideFunctionTile()
    this.map?.SureBuildBuilding(this)
  }

  OnCancleBuildClick(this: BuildingItem): void {
    this.map?.CancleBuildBuilding(this)
  }

  OnDeleteClick(this: BuildingItem): void {
    SOUND.playClip(SoundPath.Button_CommonYes)
    // Barracks with queued units stay on the map, and the player gets a tip instead.
    if (this.isArmyBuildingAndProducting()) tip('110061')
    else this.map?.DeleteBuilding(this)
  }

  /** A decoration goes back into the bag. */
  InBoxClick(this: BuildingItem): void {
    const record = this.BuildingData
    if (!record) return
    // Read before sending, because the reply arrives later and the item may no longer be live by
    // then.
    const { BuildingId } = this
    this.boxing.send(RequestId.Build_In_Box, { id: record.Id }, ({ ok }) => {
      if (!ok) return
      // Only the flying effect needs a live item; the record is dropped either way.
      if (this.isLive()) ResFlyCompent.BuildFly(this.onScreen(), BuildingId)
      DATA.UserData.dropBuilding(record.Id)
    })
  }

  /** Shows a building site in place of the building during construction. */
  PlayBuildingAnime(this: BuildingItem): void {
    // Items one cell wide get no site and their nodes stay as they are.
    if (this.Width <= 1) return
    const site = BuildingItemUtils.getNode(BUILDING_SITE)
    if (!site) return this.BuildingAnimeCallBack()
    site.position = this.ItemNode.position
    this.node.addChild(site)
    // The hidden figure also keeps updateState from switching the button layout back on, since
    // that requires an active ItemNode.
    this.NodeActive(this.ItemNode, false)
    this.NodeActive(this.BtnLayout, false)
    site.getComponent(BuildingAnime)?.StartAnime(this.Width, this)
  }

  BuildingAnimeCallBack(this: BuildingItem): void {
    this.NodeActive(this.ItemNode, true)
    this.NodeActive(this.BtnLayout, true)
  }
}
