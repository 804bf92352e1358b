/*
 * Drives `PFToolModel` by messages against a fake recorder, whose registered callbacks the test
 * calls itself to play the recorder's part. It follows one recording from the late arrival of the
 * recorder to the share of the video.
 */
import { expect, test, vi } from 'vitest'
import { MvcMsgs } from '@/core/const'
import { FakeHost, installHost } from '@/engine'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { replaceService } from '@/framework/service'
import { PFToolModel } from './PFToolModel'

const { Names, send } = MvcMsgs

test('the model waits for a recorder, stops only a running recording, and shares its video', () => {
  const host = new FakeHost()
  installHost(host)
  const [start, stop, onStart, onStop, onPause] = [vi.fn(), vi.fn(), vi.fn(), vi.fn(), vi.fn()]
  const [shareAppMessage, stopped] = [vi.fn(), vi.fn()]
  const recorder = { start, stop, onStart, onStop, onPause, onResume() {}, onError() {} }
  // The first request finds no recorder, the retry a second later does.
  const getGameRecorderManager = vi.fn().mockReturnValueOnce(undefined).mockReturnValue(recorder)
  replaceService('platform', { getGameRecorderManager, shareAppMessage })
  // The model's constructor reads this platform; with 'devtools' it wouldn't ask for a recorder.
  replaceService('launch', { Platform: 'android' })
  replaceService('share', { LumShareSDKGetShareData: (_, answer) => answer?.({ title: 'Look' } as never) })
  new FMessageConnectionDelegate({ onFMessage_MVC_Record_OnStop: stopped }).connect()

  const model = new PFToolModel()
  model.connect()
  expect(model.InitRecordMgSuccess).toBe(false)
  host.advance(1.1)
  send(Names.MVC_Record_Start)
  expect([model.InitRecordMgSuccess, start.mock.calls]).toEqual([true, [[{ duration: 120 }]]])

  // The pause comes first, so its stop message is ignored. After the start the same message
  // reaches the recorder, which makes one call in all.
  for (const registration of [onPause, onStart]) {
    registration.mock.calls[0]![0]()
    send(Names.MVC_Record_Stop)
  }
  expect(stop).toHaveBeenCalledOnce()
  // The path has to arrive before the share, which sends along the last one reported.
  onStop.mock.calls[0]![0]({ videoPath: 'film.mp4' })
  send(Names.MVC_Record_Share)
  expect(stopped.mock.calls).toMatchObject([[{ data: true }]])
  expect(shareAppMessage.mock.calls).toMatchObject([[{ title: 'Look', extra: { videoPath: 'film.mp4' } }]])
})
