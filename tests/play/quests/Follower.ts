import type { Node } from '@/engine'
import { leaveResult, skipReplay } from '../battle/fighting'
import { Pupil } from '../tutorial/Pupil'
import { awaitsTapOnMine } from './followFinger'

/** Buttons that are the obvious way on where they show, the most urgent first. */
const OBVIOUS = [
  'ChapterRewardPanel/close',
  'ChapterAnimationPanel/close',
  'ChapterTaskPanel/claim',
  'npcCoinClickNode',
  'WorldUIChooseArea/go',
  'WorldUIEnemy/attack',
]
const SLOTS = 5
/** The tip for a building without a place: it tells him to clear some ground. */
const NO_ROOM = '100205'
/** After this many glances without a hint he asks the quest bubble. */
const PAUSE = 3

/** A player after the tutorial who has no plan: he does what the quest bubble, the finger and the hands point at. */
export class Follower extends Pupil {
  /** The trees and rocks that he has tried to clear: what hides behind a house takes no tap. */
  private readonly tapped = new Set<number>()

  get level(): number {
    return this.game.client.DATA.UserData.Level
  }

  /** Throws when the quests stand still for `patience` seconds. */
  async reachLevel(level: number, patience = 420): Promise<void> {
    const { game } = this
    const progress = () => {
      const { Quests, ChapterTaskList } = game.client.DATA.UserData
      return [...Quests.map(({ State }) => State), ...ChapterTaskList.map(({ state }) => state)].join()
    }
    for (let [before, since] = ['', 0]; this.level < level; await game.wait(0.7)) {
      const now = game.client.DATA.ServerTime
      if (progress() !== before) [before, since] = [progress(), now]
      if (now - since > patience)
        throw new Error(
          `Stuck on level ${this.level} at "${game.screenTexts().join(' | ')}" after ${this.moves.slice(-30)}`,
        )
      this.moves.push(await this.follow())
    }
  }

  private async follow(): Promise<string> {
    const { game } = this
    const { service } = game.client
    const popup = service('ui').popLayer.children.at(-1)?.name
    if (this.game.sees('BattlePanel'))
      return popup && popup !== 'NBattleMain' ? this.answer(popup) : this.fight()
    const finger = service('taskGuide')
    if (this.game.sees('TaskGuide/tip') && finger.Target) {
      await game.wait(1)
      return this.tap('TaskGuide/tip', `finger ${finger.CurrGuideData?.id}`)
    }
    if (awaitsTapOnMine(game)) return this.tap('WorldMap', 'marked mine')
    const obvious = OBVIOUS.find(name => this.game.sees(name) && (!popup || name.startsWith(popup)))
    if (obvious) return game.press(obvious).then(() => obvious)
    if (popup === 'ChapterTaskPanel') return this.nextTask()
    if (popup && popup !== 'BuildingListPanel') return this.answer(popup)
    if (game.screenTexts().includes(service('local').getText(NO_ROOM))) return this.clearGround()
    const button = ['Unlock', 'BtnSure'].find(name => this.game.sees(name))
    if (button) return this.tap(button)
    // The map may still be gliding to what the hand shows.
    if (this.game.sees('TipsGuide/Hand')) await game.wait(0.6)
    const move = await this.act()
    if (move) return game.wait(move === 'hand' ? 1.5 : 0).then(() => move)
    if (popup && !finger.Guiding) return this.tap(`${popup}/close`)
    // What he has started may take a moment to show.
    if (this.moves.slice(-PAUSE).some(last => last !== 'wait')) return 'wait'
    // The next building of a row waits for its place, and he wants no more.
    if (this.game.sees('BtnCancle')) return this.tap('BtnCancle')
    return this.tap('MainQuestNode/questDesc', 'bubble')
  }

  private async clearGround(): Promise<string> {
    const { game } = this
    const { DATA, service } = game.client
    service('ui').CloseAllUI()
    const map = service('ui').HomeMap!
    const inTheWay = map.ObstacleItems.filter(
      ({ Pos }) => DATA.UserData.HomeFreePoints.has(Pos) && !this.tapped.has(Pos),
    )
    for (const { node, ItemNode, Pos } of inTheWay.sort((a, b) => a.ItemId - b.ItemId).slice(0, 2)) {
      this.tapped.add(Pos)
      await this.tapOnMap(node, ItemNode)
    }
    return 'clear'
  }

  /** After a defeat he has the wounded mended where the hand points, and merges the pair that it shows then. */
  private async learn(): Promise<void> {
    await this.game.wait(1)
    await this.act()
    const hurt = this.game.client.service('ui').HomeMap!.ArmyItems.find(({ Injured }) => Injured)
    if (hurt) await this.tapOnMap(hurt.node, hurt.ItemNode)
    await this.act()
  }

  /** Lets the worker do what he does where one taps. */
  private async tapOnMap({ position }: Node, model: Node): Promise<void> {
    const { engine, reach, service } = this.game.client
    service('ui').HomeMap!.moveTo(position, null, null, false)
    await this.game.wait(0.5)
    new engine.Finger(reach.spotOf(model).point).lift()
    await this.game.wait(8)
  }

  private nextTask(): string {
    const { screen, engine } = this.game.client
    const rows = screen.visible(screen.find('ChapterTaskPanel')!).filter(({ name }) => name === 'go')
    const [top] = rows.sort((a, b) => b.parent!.y - a.parent!.y)
    if (!top) return this.tap('claimChapter')
    engine.tap(top)
    return `go ${top.parent!.getComponentInChildren(engine.Label)?.text}`
  }

  /** A popup with a green way on gets it; any other is closed. */
  private async answer(popup: string): Promise<string> {
    const spoken = await this.act()
    if (spoken && spoken !== 'hand') return spoken
    const way =
      ['Fight', 'Gather'].find(text => this.game.sees(text)) ??
      ['button', 'close', 'veil'].map(name => `${popup}/${name}`).find(path => this.game.sees(path))
    return this.tap(way ?? popup)
  }

  private async fight(): Promise<string> {
    const { game } = this
    const idle = game.client.DATA.UserData.Armys.filter(unit => unit.CanBattle).map(unit =>
      Number(unit.ArmyId),
    )
    for (const id of idle.sort((a, b) => b - a).slice(0, SLOTS)) {
      await game.wait(1)
      this.tap(`pile${id}`)
    }
    await game.press('fight')
    if (this.game.sees('OK')) await game.press('OK')
    if (!game.client.service('ui').HomeMap) return this.waitForMarch()
    await skipReplay(game)
    const result = this.game.sees('BattleLosePanel') ? 'lost' : 'won'
    await leaveResult(game)
    if (result === 'lost') await this.learn()
    return result
  }

  private async waitForMarch(): Promise<string> {
    const marches = this.game.client.service('worldMarches')
    for (let waited = 0; waited < 300 && marches.myMarchNum > 0; waited++) await this.game.wait(1)
    return 'march'
  }

  private tap(target: string, move = target): string {
    if (this.game.sees(target)) this.game.tap(target)
    return move
  }
}
