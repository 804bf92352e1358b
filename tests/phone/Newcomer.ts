import type { HeldGame } from './HeldGame'
import { firstSeen, readScreen, type Sight } from './sight'

/** Seconds between two looks at the screen. */
const GLANCE = 0.5
/** Seconds without anything to do: then he asks the quest bubble, or gives up. */
const PATIENCE = { bubble: 2, all: 90 }
/** How often the newcomer tries a thing before closing the panel in front of it. */
const TRIES = 3
/** Units that fit into a formation. */
const SLOTS = 5

/** What leads on where it shows, the most urgent first: panels, then what the finger points at, then the quest bubble. */
const WAYS = [
  'HeroGetNewPopup/button',
  'levelUpPopup/close',
  'prefabUnLockPanel/button',
  'ChapterRewardPanel/close',
  'ChapterAnimationPanel/close',
  'NewGuideNickPanel/veil',
  'NewGuideDoctorPanel/veil',
  'NpcPlayerGuidePanel/veil',
  'NpcNoticePanel/veil',
  'GuideNpcNode/tapMark',
  'btn_back',
  'Skip',
  'BattlePanel/fight',
  'TaskGuide/tip',
  'ChapterTaskPanel/claim',
  'ChapterTaskPanel/go',
  'ChapterTaskPanel/claimChapter',
  'npcCoinClickNode',
  'WorldUIChooseArea/go',
  'BtnSure',
  'Unlock',
  'Fight',
  'TipsGuide/path',
  'TipsGuide/Hand',
]
/** The news of a level, of what it opens and of a hero, his greeting, and an offer: these may cover what is awaited. */
const NEWS = [
  'HeroGetNewPopup/button',
  'NpcNoticePanel/veil',
  'levelUpPopup/close',
  'prefabUnLockPanel/button',
  'UIFrameDialog/close',
]
/** With nothing else to do he asks the quest bubble, which makes way for a building that he hasn't placed. */
const LAST_WAYS = ['MainQuestNode/questDesc', 'BtnCancle']

/** Knows nothing of the game: he taps what is in front of him and where a hand points, and else the quest bubble. */
export class Newcomer {
  /** What he has done, for the message of a failed test. */
  private readonly moves: string[] = []

  constructor(private readonly game: HeldGame) {}

  /** Plays on until this is on the screen. */
  async playUntil(target: string): Promise<void> {
    for (let idle = 0; !(await this.find(target)); idle += GLANCE) {
      const way = await this.nextWay(idle >= PATIENCE.bubble)
      if (way) {
        this.moves.push(way.target)
        await this.follow(way)
        idle = 0
      }
      await this.goOn(idle, target)
    }
  }

  /** Taps this as soon as he has seen it, and touches nothing before. */
  async tap(target: string): Promise<void> {
    await this.await(target)
    // What has just come takes no tap.
    await this.game.wait(0.5)
    await this.touch(await this.await(target))
    await this.game.wait(GLANCE)
  }

  /** Sends his strongest units from the formation screen. */
  async fight(): Promise<void> {
    await this.await('BattlePanel/fight')
    for (let slot = 0; slot < SLOTS && (await this.find('BattlePanel/pile*')); slot++)
      await this.tap('BattlePanel/pile*')
    await this.tap('BattlePanel/fight')
  }

  read(): Promise<string> {
    return this.game.page.evaluate(readScreen)
  }

  private async await(target: string): Promise<Sight> {
    for (let idle = 0; ; idle += GLANCE) {
      const sight = await this.find(target)
      if (sight) return sight
      const news = await this.find(...NEWS)
      if (news) await this.touch(news)
      await this.goOn(idle, target)
    }
  }

  private find(...targets: string[]): Promise<Sight | null> {
    return this.game.page.evaluate(firstSeen, targets)
  }

  private async nextWay(asksBubble: boolean): Promise<Sight | null> {
    const last = this.moves.slice(-TRIES)
    // An offer may lie over the panel that he wants.
    if (last.length === TRIES && new Set(last).size === 1) {
      const close = await this.find('PopLayer/close')
      if (close) return close
    }
    return this.find(...WAYS, ...(asksBubble ? LAST_WAYS : []))
  }

  private follow(way: Sight): Promise<void> {
    if (way.target === 'BattlePanel/fight') return this.fight()
    return way.target === 'TipsGuide/path' ? this.drag(way) : this.touch(way)
  }

  private touch({ at }: Sight): Promise<void> {
    return this.game.page.mouse.click(at.x, at.y)
  }

  /** Against the strip of arrows, which is laid from the goal to the start. */
  private async drag({ right: from, left: to }: Sight): Promise<void> {
    const { mouse } = this.game.page
    await mouse.move(from.x, from.y)
    await mouse.down()
    for (let share = 0.2; share < 1.1; share += 0.2) {
      await mouse.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
      await this.game.wait(0.05)
    }
    await mouse.up()
    await this.game.wait(1)
  }

  private async goOn(idle: number, target: string): Promise<void> {
    const { errors } = this.game
    if (errors.length > 0 || idle > PATIENCE.all)
      throw new Error(
        [`He never saw "${target}" after ${this.moves.slice(-30)}`, await this.read(), ...errors].join('\n'),
      )
    await this.game.wait(GLANCE)
  }
}
