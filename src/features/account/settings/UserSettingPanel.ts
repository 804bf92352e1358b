/*
 * Shows the stored device settings as switches and the chat's block list below them. `KEYS` and
 * `SwitchList` run in parallel, so the position of a switch finds its key both when the panel is
 * drawn and when a switch is tapped. The block list is drawn on show and again on
 * `BlockListChanged`.
 */
import { GameDefine, SubPackMsgs } from '@/core/const'
import { SOUND } from '@/core/sound'
import { DATA } from '@/data'
import type { Toggle } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { SwitchGesture } from '../developer/SwitchGesture'
import { BlockPlayerItem } from './BlockPlayerItem'

const { Music, Sound, EasyMove, VipLock } = GameDefine.UserSettingKey
/** In the order of the rows. */
const KEYS = [Music, Sound, EasyMove, VipLock]

/**
 * The default of 1 makes a setting that was never stored count as on.
 */
const isOn = (key: string) => DATA.UserData.getCommonLocalData(key, 1) === 1

/** The switches of the device, the account's notifications and the players who are blocked in the chat. */
export class UserSettingPanel extends BaseUI {
  static override readonly hears = hearing<UserSettingPanel>({ BlockListChanged: 'onUpdateInfo' })

  SwitchList: Toggle[] = []
  blocked!: EntryList

  private readonly gesture = new SwitchGesture()

  override onShow(para: []): void {
    super.onShow(para)
    for (const [i, key] of KEYS.entries()) this.SwitchList[i]!.isChecked = isOn(key)
    this.onUpdateInfo()
  }

  onSwitchClick(toggle: Toggle): void {
    const index = this.SwitchList.indexOf(toggle)
    const key = KEYS[index]!
    DATA.UserData.setCommonLocalData(key, Number(toggle.isChecked))
    if (key === Music) SOUND.setBgEnable(toggle.isChecked)
    if (key === Sound) SOUND.setEffectEnable(toggle.isChecked)
    // Every tap also feeds the gesture, with rows counted from 1: the first switch reports 1.
    this.gesture.tap(index + 1)
  }

  onUpdateInfo(): void {
    // If the chat returns no list, an empty one is drawn.
    this.blocked.show(SubPackMsgs.callChat('getBlockList') ?? [], BlockPlayerItem, (row, entry) =>
      row.setData(entry),
    )
  }
}
