import { seededBattle } from '#/tests/play/battle/reports'
import { DATA } from '@/data'
import { director, FakeHost, installHost } from '@/engine'
import { NBattleModel } from '@/features/battle/formation/NBattleModel'
import { AT_ONCE, NBattleMsgs } from '@/features/battle/messages/NBattleMsgs'
import { NBattleArmyView } from '@/features/battle/replay/NBattleArmyView'
import { PvPBattleController } from '@/features/battle/replay/PvPBattleController'
import { FRAME, type Sides } from './Bench'
import { fullIsland } from './fullIsland'
import { finish, inFives } from './manySprites'

/** A rally of five full formations. */
const STACKS = 25
/** Seconds for the battle to begin. */
const PATIENCE = 60
/** The battle begins anew after so many frames, so that most of its units stand in each measured one. */
const FRAMES_A_BATTLE = 1800

/** The largest battle over the full island, in turns with panning that island. */
export async function largestBattle(): Promise<Sides> {
  const pan = await panningInFrame()
  const island = await fullIsland()

  const replay = PvPBattleController.getInstance()
  director.paused = false
  replay.replay(seededBattle(1, { uid: DATA.UserData.UID, stacks: STACKS }))
  // After the first round all models, effects and pictures have loaded.
  const view = NBattleArmyView.getInstance()
  for (let seconds = 0; view.battleRound < 2; seconds++) {
    if (seconds > PATIENCE) throw new Error('The battle has not begun')
    await new Promise(resolve => setTimeout(resolve, 1000))
  }
  director.paused = true

  // The replay's timers run on the wall clock, which stands still between measured frames.
  const clock = new FakeHost()
  view.onFMessage_NBattle_Init()
  installHost(clock)
  let frames = 0
  const restart = () => {
    frames = 0
    view.onFMessage_NBattle_Init()
    NBattleMsgs.clearBattleMsgQueue()
    NBattleMsgs.send('NBattle_ClearBattleArmys', { a: true, d: true }, AT_ONCE)
    NBattleMsgs.send('NBattle_TimeZoom', NBattleModel.BATTLE_SPEED_HIGH_SPEED, AT_ONCE)
    replay.startProcess()
  }
  restart()
  const battle = inFives({
    ours() {
      frames++
      clock.advance(FRAME)
      director.frame(FRAME)
    },
    bare() {},
  })
  return {
    ours: battle.ours,
    bare: pan.ours,
    rest() {
      pan.rest?.()
      finish(island.view.renderer.gl)
      if (frames >= FRAMES_A_BATTLE) restart()
    },
  }
}

/** A page has one game, and its battle hides its island: the panning runs in a frame of its own. */
async function panningInFrame(): Promise<Sides> {
  const frame = Object.assign(document.createElement('iframe'), { src: location.href })
  await new Promise(loaded => {
    frame.onload = loaded
    document.body.append(frame)
  })
  const page = frame.contentWindow as Window & typeof globalThis
  return page.eval(`import('/tests/bench/parts/fullIsland.ts').then(code => code.panning())`)
}
