import { GameDefine } from '@/core/const'
import { SearchKind } from '@/core/const/SearchKind'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Button, EventHandler, type Node } from '@/engine'
import type { BuildingItem } from '@/features/home/buildings/BuildingItem'
import type { BaseItem } from '@/features/home/items/BaseItem'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { X } from '@/framework/errors'
import type { EventValues } from '@/framework/events'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { leadToMonster } from '@/ui/worldMap/searchMonster'
import { BUILD_BAR } from '../sight'
import { below } from './nodes'
import { findDoubleArmyById, findDoubleBuildById } from './pairs'
import { monsterLevelFor, type Step, stepOf } from './questStart'
import { AREA_ROW, BUBBLE_ROW, StepType } from './steps'
import type { TaskGuide } from './TaskGuide'

const { BuildingGroup, TaskGuideId } = GameDefine
const FIRST_HOUSE_ROW = 3803
const GUIDED_ACTIVITY = 77

/** Who points at the target: the guide's own finger, the island's hand, or the hand that drags one onto the other. */
export interface Found {
  node: Node
  pointer: 'finger' | 'hand' | 'drag'
  /** What the hand drags onto what. */
  drag?: EventValues['ShowGuideMoveTips'][0]
}

/** The steps that lead to one building: its group, the button that follows, and the tip when there is none. */
const BUILDINGS: Record<number, [group: number, button: string, textId: string]> = {
  [StepType.Collector]: [BuildingGroup.AUTO_COLLECT, '', '100500'],
  [StepType.CoinTree]: [BuildingGroup.TAXCENTER, 'MoneyTree', 'public100'],
  [StepType.Hospital]: [BuildingGroup.HOSPITAL, 'Hospital', 'public250'],
  [StepType.Mine]: [BuildingGroup.MINE, 'Strengthen', 'public300'],
}

const found = (node: Node | null | undefined, pointer: Found['pointer']) => (node ? { node, pointer } : null)

/** Looks for the target of a step. Some steps act instead, or end or redirect the guide; they find nothing. */
export class StepSearch {
  /** The building and its button that the step before has chosen for a `FunctionButton` step. */
  building: BuildingItem | null = null
  buttonName = ''

  constructor(private readonly guide: TaskGuide) {}

  find(step: Step): Found | null {
    switch (step.type) {
      case StepType.Button:
        return this.button(step)
      case StepType.Cell: {
        const cell = below(UI.getUIByName(step.ui_name), step.button_name)?.find(String(this.guide.TaskPara))
        return found(below(cell, step.item_button), 'finger')
      }
      case StepType.FunctionButton:
        if (!this.building?.isLive()) this.building = null
        return found(this.building?.getTaskGuideButton(this.buttonName), 'hand')
      case StepType.Monster:
        return this.searchMonster()
      case StepType.Activity:
        UI.OpenUI('ActivityPanel', { activityId: GUIDED_ACTIVITY })
        return this.end()
    }
    const map = UI.HomeMap
    return map && (step.home_complete !== 1 || isBuilt(map)) ? this.onIsland(step, map) : null
  }

  private onIsland(step: Step, map: HomeMap): Found | null {
    const para = this.guide.TaskPara
    switch (step.type) {
      case StepType.Placing:
        return found(this.placing(step, map), 'hand')
      case StepType.PlaceAtOnce:
        return this.confirm(step, this.placing(step, map))
      case StepType.Producer: {
        const producer = TABLE.getTableGroup('production')?.[para]?.contract_building ?? 0
        const item = map.getBuildingItemByBuildingId(producer, true)
        return item && this.choose(map, item, this.buttonName)
      }
      case StepType.Area:
        return this.centre(map, map.getUnLockArea(true))
      case StepType.MergeBuildings:
        return this.mergeBuildings(map, para)
      case StepType.MergeUnits:
        return this.mergeUnits(map, para)
      case StepType.Training:
        return this.training(map, para)
      case StepType.Barracks: {
        const item = map.getBuildingItemByArmyGroup(para)
        return item ? this.choose(map, item, 'Army') : this.end('100503')
      }
      case StepType.Laboratory:
        return this.laboratory(map)
    }
    if (!BUILDINGS[step.type]) return null
    const [group, button, textId] = BUILDINGS[step.type]!
    const item = map.getBuildingItemByBuildingGroup(group)
    return item ? this.choose(map, item, button) : this.end(textId)
  }

  private button(step: Step): Found | null {
    const { id, ui_name, button_name } = step
    // The world map's buttons are entries of the main screen too.
    const screens: Record<string, Node | null> = {
      MainUI: UI.MainUINode,
      WorldMainUI: UI.WorldMainUINode && UI.MainUINode,
    }
    const node = below(ui_name in screens ? screens[ui_name] : UI.getUIByName(ui_name), button_name)
    if (node && id === BUBBLE_ROW) node.active = true
    if (!node?.activeInHierarchy || (ui_name === 'MainUI' && this.isUnderBuildBar(step))) return null
    return found(node, 'finger')
  }

  /** The open build bar covers the main screen's buttons: the guide goes on inside it, or it closes. */
  private isUnderBuildBar({ id, next_id }: Step): boolean {
    if (id === BUBBLE_ROW || !UI.getUIByName(BUILD_BAR)) return false
    if (stepOf(next_id)?.ui_name === BUILD_BAR) {
      this.guide.GoToNextGuide()
      // It scrolls to the card that is wanted.
      service('buildingList').ShowView()
    } else UI.CloseUI(BUILD_BAR)
    return true
  }

  /** A family's number is one below that of its first building. */
  private placing(step: Step, map: HomeMap): Node | null {
    const item = map.AddingItem
    if (item?.ItemId !== this.guide.TaskPara + 1) return null
    const button = below(item.NodeByKey('ItemFunctionTile'), step.button_name)
    if (button) map.showAddingItem()
    return button
  }

  /** Presses the button for the player, which also finishes the step. */
  private confirm(step: Step, node: Node | null): Found | null {
    const handlers = node?.getComponent(Button)?.clickEvents.slice(0, 1) ?? []
    if (handlers.length === 0) return found(node, 'finger')
    this.guide.GoToNextGuide()
    EventHandler.emitEvents(handlers, { target: node })
    if (step.id === FIRST_HOUSE_ROW) service('analytics').PostUserGuide({ guideid: '7601' })
    return null
  }

  private training(map: HomeMap, armyType: number): Found | null {
    const item = map.getBuildingItemByArmyGroup(armyType)
    if (!item) {
      const group = map.getBuildingGroupIdByArmyGroup(armyType)
      return group ? this.redirect(TaskGuideId.BuildBuilding, group) : this.end('100503')
    }
    if (!this.guide.isTrainingQuest) return this.choose(map, item, 'Army')
    this.remember(item, 'Army')
    item.HoldingUp()
    return this.centre(map, item.ProductingNode)
  }

  private laboratory(map: HomeMap): Found | null {
    const item = map.getBuildingItemByBuildingGroup(BuildingGroup.SCIENCE)
    if (!item) return this.redirect(TaskGuideId.BuildBuilding, BuildingGroup.SCIENCE)
    const building = this.choose(map, item, 'Science')
    if (!item.getTaskGuideButton('Science')?.activeInHierarchy) return building
    this.guide.GoToNextGuide()
    return null
  }

  private mergeBuildings(map: HomeMap, id: number): Found | null {
    const pair = findDoubleBuildById(id)
    if (pair.length === 2) {
      if (map.AddingItem) return this.end('101163')
      return this.drag(
        map,
        pair.map(pos => map.getBuildItemByPosIdx(pos)),
        '100501',
      )
    }
    const isMain = this.guide.GuideTaskData?.isMain
    const family = TABLE.getTableDataById('building', isMain ? id - 1 : id)?.group
    // The build bar names its cards by families, and a family's number is a parameter, too.
    return this.redirect(TaskGuideId.BuildBuilding, isMain ? family : (family ?? id))
  }

  private mergeUnits(map: HomeMap, id: number): Found | null {
    const pair = findDoubleArmyById(id)
    if (pair.length < 2)
      return this.redirect(TaskGuideId.ArmyTrain, TABLE.getTableDataById('army', id - 1)?.type)
    const items = pair.map(pos => map.getArmyItemByPosIdx(pos))
    // Units have no sign of their level, and other kinds may stand between the two.
    const { name = '' } = TABLE.getTableDataById('army', items[0]?.ItemId ?? 0) ?? {}
    return this.drag(map, items, '100502', LOCAL.getText(name))
  }

  private drag(
    map: HomeMap,
    [kept, dragged]: (BaseItem | null)[],
    ...hint: Parameters<typeof tip>
  ): Found | null {
    if (!kept || !dragged) {
      X.log('The pair to merge is not on the map')
      return this.end()
    }
    map.showBoth(kept.node, dragged.node)
    tip(...hint)
    // An item's own node lies on its back cell, where bubbles often cover it; the figure stands in the middle.
    return { node: kept.node, pointer: 'drag', drag: { sNode: kept.ItemNode, eNode: dragged.ItemNode } }
  }

  private searchMonster(): null {
    const level = monsterLevelFor(this.guide.GuideTaskData)
    leadToMonster({ minLevel: level, maxLevel: level, groupType: 1, pointType: SearchKind.Monster })
    return this.end()
  }

  private choose(map: HomeMap, item: BuildingItem, buttonName: string): Found | null {
    // It stands unseen on land that isn't the player's yet.
    if (item._bGuide) return this.redirect(AREA_ROW, 0)
    if (buttonName) this.remember(item, buttonName)
    return this.centre(map, item.node)
  }

  private remember(item: BuildingItem, buttonName: string) {
    this.building = item
    this.buttonName = buttonName
  }

  private centre(map: HomeMap, node: Node | null) {
    map.MoveMapToItemCenter(node)
    return found(node, 'hand')
  }

  private end(textId?: string): null {
    if (textId) tip(textId)
    this.guide.ResetGuide()
    return null
  }

  private redirect(row: number, para: number | undefined): null {
    this.end()
    if (para !== undefined) this.guide.StartSpecialGuide(row, para)
    return null
  }
}

/** An island without units never reports them as placed. */
const isBuilt = (map: HomeMap): boolean => map.HomeOpenComplete || DATA.UserData.Armys.length === 0
