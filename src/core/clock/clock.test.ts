/*
 * Puts a GlobalClock into a running scene and steps it second by second. Frame tasks, the share
 * service and the energy event write to one log, so the test sees both what ran and in which
 * order.
 */
import { expect, test } from 'vitest'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import { director, FakeHost, installHost, Node, Scene, stage } from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import { EventId } from '../const'
import { GlobalClock } from '.'

test('the clock drives frame tasks, the share service and displays of energy', () => {
  const host = new FakeHost()
  installHost(host)
  purgeServices()
  const scene = new Scene()
  stage.run(scene)
  const canvas = new Node()
  canvas.addComponent(GlobalClock)
  scene.addChild(canvas)
  const log: string[] = []
  EVENT.on(EventId.ENERGY_UPDATE, () => log.push('energy'))
  replaceService('share', { lum_shareframeSync1000MS: dt => void log.push(`share ${dt.toFixed(1)}`) })
  // Moves the host's time and runs a frame of `dt` seconds. `splice(0)` empties the log as it
  // returns it, so a call tells only of its own second.
  const second = (dt = 1) => {
    host.advance(1)
    director.frame(dt)
    return log.splice(0)
  }

  FRAME_TASKS.addTask(new FrameTask(() => log.push('task'), 'test'))
  expect(second(1.4)).toEqual(['share 1.4', 'task'])

  // Three of five points, with one more every three seconds: events are due in seconds 3 and 6.
  // The store is then full, so second 9 brings none.
  const energy = {
    type: GameDefine.EnergyType.Action,
    point: 3,
    syncTime: DATA.ServerTime,
    restoreSec: 3,
    restorePoint: 1,
    buyTimes: 0,
    pointMax: 5,
  }
  DATA.UserData.UpdateEnergys([energy])
  const seconds = Array.from({ length: 10 }, () => second().includes('energy'))
  expect(seconds.flatMap((told, i) => (told ? [i + 1] : []))).toEqual([3, 6])
})
