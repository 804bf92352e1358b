import { seededBattle } from '#/tests/play/battle/reports'
import { DATA } from '@/data'
import { director, FakeHost, installHost } from '@/engine'
import { NBattleModel } from '@/features/battle/formation/NBattleModel'
import { AT_ONCE, NBattleMsgs } from '@/features/battle/messages/NBattleMsgs'
import { NBattleArmyView } from '@/features/battle/replay/NBattleArmyView'
import { PvPBattleController } from '@/features/battle/replay/PvPBattleController'
import { FRAME, type Result, timeSides } from './Bench'
import { panning } from './fullIsland'
import { inFives } from './manySprites'

/** A rally of five full formations. */
const STACKS = 25
/** Seconds for the battle to begin. */
const PATIENCE = 60
/** The battle begins anew after so many frames, so that most of its units stand in each measured one. */
const FRAMES_A_BATTLE = 1800

/** The largest battle over the full island, against the time that panning that island takes. */
export async function largestBattle(): Promise<Result> {
  const pan = await panning()
  const { ours: panTime } = timeSides(pan)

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
  const { ours } = timeSides(
    inFives({
      ours() {
        frames++
        clock.advance(FRAME)
        director.frame(FRAME)
      },
      bare() {},
      rest() {
        pan.rest?.()
        if (frames >= FRAMES_A_BATTLE) restart()
      },
    }),
  )
  return { ours, bare: panTime, ratio: ours / panTime }
}
