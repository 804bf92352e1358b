import { EventId, GameDefine } from '@/core/const'
import { type RowOf, setting, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Node } from '@/engine'
import { reportTutorial, type SceneOfLine } from '@/features/tutorial'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { LoadManager, UI } from '@/ui'
import { guardedArea, type HintKey, hintTarget } from '../tutorial/hintTarget'
import { NpcItem, welcomeSoldiers } from '../tutorial/NpcItem'
import { OpeningStory } from '../tutorial/OpeningStory'
import type { HomeMap } from './HomeMap'

declare module '@/framework/events' {
  interface EventValues {
    /** A line for the main screen's speech bubble. */
    NewGuideNoticeWithData: [scene: SceneOfLine, line: RowOf<'dialog'>]
  }
}

const { FunctionKey, GuideState } = GameDefine
/** How a dialog shows: as a page of the story, in a bubble of the main screen, or else as a notice. */
const BY_DOCTOR = 1
const IN_BUBBLE = 2
const HERO_LEVEL = 24_001
/** Seconds between checks for whether something still keeps the hero away. */
const HERO_WAITS = 0.5
/** A row of the table "dialog". */
const FREE_THE_WORKER = 3
/** Drops aim at the unit on this position, or else at the first one. */
const LANDING_SPOT = 22_026
export const BOAT = 'ko_prefab/ui/Newguideboat'

/** What the tutorial plays on the map, and what it points at. */
export class MapTutorial {
  static readonly hears: Hears = hearing<HomeMap>({
    [EventId.PlayerLevelUp]: 'onPlayerLevelUp',
    [EventId.GuideStepChange]: 'onGuideItem',
  })

  /** The layer over all items, in which drops play. */
  CloudNode!: Node
  /** Seconds between the first soldiers' march and the next scene. */
  newguideSolderDelayTime = 1.5
  /** The tutorial's first panel has closed before the map was there. */
  m_needPlayerGuideLeftThings = false
  /** The visitors of the tutorial, keyed by prefab, since the boat and the aircraft have different parts. */
  private readonly npcItems = new Map<string, NpcItem>()

  needPlayerGuideLeftThings(): void {
    this.m_needPlayerGuideLeftThings = true
  }

  /** The classic tutorial goes on after its newspaper. */
  doPlayerGuideLeftThings(this: HomeMap): void {
    reportTutorial(7005)
    service('tutorial').changeGuideSetp()
    this.onCreateOneNpcItem()
  }

  doNextNewGuideStep(this: HomeMap): void {
    new OpeningStory(this).playNext()
  }

  /** Shows a row of the table "dialog". */
  showAnyDialog(scene: SceneOfLine, row: RowOf<'dialog'>): void {
    if (row.ui_style === BY_DOCTOR) UI.OpenUI('NewGuideDoctorPanel', scene, row)
    else if (row.ui_style === IN_BUBBLE) EVENT.emit(EventId.NewGuideNoticeWithData, scene, row)
    else service('tutorial').say(row)
  }

  /** What a hint points at. With `move` the camera goes there. */
  getGuideNode(this: HomeMap, key: HintKey, move = true, armyPos = 0): Node | null {
    const node = hintTarget(this, key, armyPos) ?? null
    if (node && move) this.cpnScheduleOnce(this, () => this.MoveMapToItemCenter(node, true), 0.01)
    return node
  }

  // ── the worker ──

  guideShowWorker(this: HomeMap): void {
    this.Worker?.guideShowWorker()
  }

  onGuideItem(this: HomeMap): void {
    const isHelp = () => service('tutorial').GuideStep === GuideState.Help
    if (!isHelp() || !this.Worker) return
    this.guideShowWorker()
    const ask = () => isHelp() && service('tutorial').say(TABLE.getTableDataById('dialog', FREE_THE_WORKER))
    this.cpnScheduleOnce(this, ask, 1)
  }

  // ── drops ──

  /** The prefab whose parachutists look like the player's level-1 units; empty without such a unit. */
  getAniName(this: HomeMap): string {
    const unit = this.ArmyItems.find(({ ItemData }) => ItemData?.level === 1)
    return unit ? GameTools.getABTestAniFullPath(unit.ItemId) : ''
  }

  /** When the soldiers can't drop, the tutorial goes on as if they had landed. */
  onCreateOneNpcItem(this: HomeMap): void {
    this.withNpcItem(this.getAniName(), item => {
      const target = this.landingSpot()
      if (item && target) item.onMoveToNode(target)
      else welcomeSoldiers()
    })
  }

  onCreateOneNpcItemForNewGuide(this: HomeMap): void {
    this.withNpcItem(BOAT, item => {
      const target = guardedArea(this)
      if (target) item?.onMoveToNodeForNewGuide(target)
    })
  }

  /** At a certain level a hero comes to the island. The store still has the old level. */
  onPlayerLevelUp(this: HomeMap): void {
    const { UserData } = DATA
    if (UserData.Level + 1 === setting(HERO_LEVEL) && UserData.FunctionOn(FunctionKey.Hero_Guide))
      this.awaitHero()
  }

  /** The news of the level open right after this, and the drop's mask would keep the player from closing them. */
  private awaitHero(this: HomeMap) {
    this.cpnScheduleOnce(this, () => this.onCreateOneHeroNpcItem(), HERO_WAITS)
  }

  /** Waits for the end of a battle, since closing its panels would break it. */
  onCreateOneHeroNpcItem(this: HomeMap): void {
    if (serviceInUse('battleView')?.active || UI.isAsked('LevelUpPopUpPanel')) return this.awaitHero()
    UI.CloseAllUI()
    this.withNpcItem(this.getAniName(), item => {
      const target = this.landingSpot()
      if (target) item?.onMoveToNodeHero(target)
    })
  }

  private landingSpot(this: HomeMap): Node | undefined {
    return (this.ArmyItems.find(({ RealPos }) => RealPos === LANDING_SPOT) ?? this.ArmyItems[0])?.node
  }

  /** `use` gets nothing when the path is empty or its prefab fails to load. */
  private withNpcItem(this: HomeMap, path: string, use: (item?: NpcItem) => void) {
    if (!path || this.npcItems.has(path)) return use(this.npcItems.get(path))
    LoadManager.loadPrefab(
      path,
      (_, prefab) => {
        if (!prefab) return use()
        const node = instantiate(prefab)
        this.CloudNode.addChild(node)
        this.npcItems.set(path, node.getComponent(NpcItem)!)
        use(this.npcItems.get(path))
      },
      this,
    )
  }
}
