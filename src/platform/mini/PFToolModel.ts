/*
 * Turns the messages for start, stop and share into calls to the platform's recorder, and its
 * callbacks into a status and messages for the game. The status follows what the recorder reports,
 * not what was asked of it. The path of the last finished video is kept for the share. Until
 * `connect` is called on the model, messages don't reach it.
 */
import { GameDefine, MvcMsgs } from '@/core/const'
import { setTimer } from '@/engine'
import { X } from '@/framework/errors'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service } from '@/framework/service'
import { PlatformCommon } from '../PlatformCommon'
import type { Recorder } from './runtime'

export enum LumRecodeStatus {
  recordStatus_none,
  recordStatus_start,
  recordStatus_stop,
  recordStatus_pause,
  recordStatus_resume,
}

const { recordStatus_start, recordStatus_stop, recordStatus_pause, recordStatus_resume } = LumRecodeStatus
const LONGEST_SECONDS = 120
const RETRY_MS = 1000

/** Films the screen with the platform's recorder, for the record button of the main screen. */
export class PFToolModel extends FMessageConnectionAbstract {
  static Instance: PFToolModel | null = null
  currentRecordStatus = LumRecodeStatus.recordStatus_none
  private recorder: Recorder | undefined
  private videoPath: string | null = null

  constructor() {
    super()
    PFToolModel.Instance = this
    // `Platform` is empty until `InitPFOpenData` has run, so the launch data must be read before
    // this model is built.
    if (service('launch').Platform === 'devtools') X.log('The developer tool has no recorder')
    else this.initRecordManager()
  }

  static getInstance(): PFToolModel | null {
    return PFToolModel.Instance
  }

  get InitRecordMgSuccess(): boolean {
    return this.recorder !== undefined
  }

  /**
   * Asks again every second, without a limit, until the platform hands out a recorder. The timer
   * checks first whether another call has found one, so that the callbacks aren't registered
   * twice.
   */
  initRecordManager(): void {
    const recorder: Recorder | undefined = PlatformCommon.getGameRecorderManager()
    if (!recorder) {
      X.log('The platform has no recorder yet')
      return void setTimer(() => this.InitRecordMgSuccess || this.initRecordManager(), RETRY_MS)
    }
    recorder.onStart(() => this.lum_setRecodeStatus(recordStatus_start))
    recorder.onStop(({ videoPath }) => {
      // The path is stored before the status is announced, because a listener may share the video
      // at once.
      this.videoPath = videoPath
      this.lum_setRecodeStatus(recordStatus_stop)
    })
    recorder.onPause(() => this.lum_setRecodeStatus(recordStatus_pause))
    recorder.onResume(() => this.lum_setRecodeStatus(recordStatus_resume))
    recorder.onError(error => X.log('Recorder error', error))
    // Set last: from here on `InitRecordMgSuccess` is true, with all callbacks in place.
    this.recorder = recorder
  }

  /**
   * The status is set before the message goes out, so listeners already read the new one. Pause
   * and resume are only stored, not announced.
   */
  lum_setRecodeStatus(status: LumRecodeStatus): void {
    this.currentRecordStatus = status
    if (status === recordStatus_start) MvcMsgs.send(MvcMsgs.Names.MVC_Record_OnStart)
    if (status === recordStatus_stop) MvcMsgs.send(MvcMsgs.Names.MVC_Record_OnStop, true)
  }

  onFMessage_MVC_Record_Start(): boolean {
    // Without a recorder the message does nothing. The status changes only when `onStart` reports
    // back.
    this.recorder?.start({ duration: LONGEST_SECONDS })
    return true
  }

  onFMessage_MVC_Record_Stop(): boolean {
    // A stop sent before the recorder has reported its start is dropped.
    if (this.currentRecordStatus === recordStatus_start) this.recorder?.stop()
    return true
  }

  onFMessage_MVC_Record_Share(): boolean {
    service('share').LumShareSDKGetShareData(
      GameDefine.LumSharePoint.SP_RightTopButton,
      ({ title, imageUrl, query }) => {
        const message = {
          title,
          imageUrl,
          query,
          extra: { videoPath: this.videoPath },
          success: () => X.log('The recording was shared'),
          fail: () => X.log('The recording was not shared'),
        }
        PlatformCommon.shareAppMessage(message)
      },
    )
    return true
  }
}
