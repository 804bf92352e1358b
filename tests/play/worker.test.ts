/*
 * Sends the worker of the home island from job to job and reads where he has arrived after exact
 * waits. `island` supplies `call`, which hands him a job at a distance from his home, and a `log`
 * that gets a line on each arrival. The tests cover the order of jobs, cancelled, late and failing
 * ones, and his way home.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import * as GameDefine from '@/core/const/GameDefine'
import type { WorkContent, WorkerController } from '@/features/home/worker'

const { WorkType } = GameDefine

/** The worker of a real island, and a way to call him to places to the right of his home. */
async function island() {
  const game = await play()
  const jobs = game.client.service('workerJobs') as WorkerController
  const worker = game.client.service('ui').HomeMap!.Worker!
  const home = worker.node.position
  const log: string[] = []
  /** He works there until `jobs.workFinished` is called, unless told otherwise. */
  const call = (right: number, arrive: (job: WorkContent) => void = () => {}) => {
    const job: WorkContent = {
      workType: WorkType.Repair,
      pos: right,
      workPos: { x: home.x + right, y: home.y },
      workPosOffset: {},
      moveToEndCallbackHandler: {
        target: game,
        // The arrival is logged before `arrive` runs, so a job that throws still leaves its line.
        handler: () => {
          log.push(`at ${right}`)
          arrive(job)
        },
      },
    }
    jobs.handleWork(job)
    return job
  }
  const isHidden = () => worker.node.zIndex < 0
  return { game, jobs, worker, home, log, call, isHidden }
}

test('the worker takes one job after another, rests, and goes home', async () => {
  const { game, jobs, worker, home, log, call, isHidden } = await island()
  expect(isHidden()).toBe(true)
  // 700 and 100 are called twice and 300 is cancelled below, so only two stops remain: 100, then
  // 700.
  for (const right of [100, 700, 700, 300, 100]) call(right)
  jobs.cancelHandleWork(300)
  await game.wait(0.45)
  expect([log, isHidden()]).toEqual([[], false])
  await game.wait(0.1)
  expect(log).toEqual(['at 100'])
  jobs.workFinished()
  // However far it is.
  await game.wait(1.55)
  expect(log).toEqual(['at 100', 'at 700'])
  jobs.workFinished()
  // He rests where he worked last: after 1.9 seconds he still stands at 700, and 3.7 seconds later
  // he is home and hidden.
  await game.wait(1.9)
  expect(worker.node.x).toBe(home.x + 700)
  await game.wait(0.2 + 3.5)
  expect([worker.node.position, isHidden()]).toEqual([home, true])
})

test('an answer that comes late ends no other job, and a job that fails makes room', async () => {
  const { game, jobs, log, call } = await island()
  const first = call(100)
  await game.wait(0.6)
  jobs.stopWork()
  call(200, () => {
    throw new Error('gone')
  })
  call(300)
  // The first job was stopped already, so its late end must not touch the one at 200. That one
  // makes room by throwing, and 300 follows.
  jobs.workFinished(first)
  await game.wait(2)
  expect(log).toEqual(['at 100', 'at 200', 'at 300'])
})

test('nothing waits for a worker who is not there yet', async () => {
  const { game, jobs, worker, log, call } = await island()
  worker.hideWorker()
  call(100)
  await game.wait(1)
  worker.guideShowWorker()
  // The call made while he was hidden is dropped, not kept for later: he is free, and nothing is
  // logged.
  expect([jobs.canHandlWork(), log]).toEqual([true, []])
  call(100)
  await game.wait(1)
  expect(log).toEqual(['at 100'])
})
