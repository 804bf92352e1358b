/*
 * Lets the player type a server and a coordinate, and sends the map there. The fields start with
 * the last stored target, or with the player's own city and server. Leaving a field corrects its
 * text, and the go button checks all three again before it stores the target, sends the jump and
 * closes the panel.
 */
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import { isTile, Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { DATA } from '@/data'
import type { EditBox } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'
import { BaseUI, UI } from '@/ui'
import { WMM } from '../model/WorldMapModel'
import { nearestTile } from './nearestTile'

/** The last target on this device; `z` is its server. */
const STORED = 'WorldMapSearchDataKey'

/**
 * Accepts plain whole numbers: "0" and "42" pass, while "", "-3", "1.5" and "007" don't.
 */
const isNumber = (text: string) => /^(0|[1-9]\d*)$/.test(text)

/** Jumps to a coordinate that the player types. Each field corrects itself when he leaves it. */
export class WorldMapSearchComponent extends BaseUI {
  server!: EditBox
  x!: EditBox
  y!: EditBox

  override cpnLoad(): void {
    super.cpnLoad()
    const { x, y, z } = LocalStorageUtils.get(STORED) ?? { ...DATA.UserData.WorldCoord, z: WMM.SelfServerId }
    this.server.text = String(z)
    this.x.text = String(x)
    this.y.text = String(y)
  }

  serverEditBoxChange(): void {
    correct(this.server, WMM.SelfServerId, WMM.Server_Count)
  }

  xEditBoxChange(): void {
    correct(this.x, DATA.UserData.WorldCoord.x, Tile_Count_X - 1)
    this.checkXY()
  }

  yEditBoxChange(): void {
    correct(this.y, DATA.UserData.WorldCoord.y, Tile_Count_Y - 1)
    this.checkXY()
  }

  private checkXY() {
    if (!isNumber(this.x.text) || !isNumber(this.y.text)) return
    // Only y is written back, so the x that was typed stays even when y was the field just left.
    this.y.text = String(nearestTile(Number(this.x.text), Number(this.y.text)).y)
  }

  onBtnClickGo(): void {
    const refusal = this.refusal()
    if (refusal) return UI.ShowTips(refusal)
    const [x, y, z] = [Number(this.x.text), Number(this.y.text), Number(this.server.text)]
    LocalStorageUtils.set(STORED, { x, y, z })
    send('WorldMapSetTileView', { x, y, s: z, mark: true })
    this.close()
  }

  /**
   * Returns the text to show, or undefined when the target is valid. The number tests come first,
   * so that the range tests below don't compare NaN.
   */
  private refusal(): string | undefined {
    if (!isNumber(this.server.text)) return LOCAL.getText('101148')
    if (!isNumber(this.x.text)) return LOCAL.getText('101149')
    if (!isNumber(this.y.text)) return LOCAL.getText('101185')
    const server = Number(this.server.text)
    if (server === 0 || server > WMM.Server_Count) return LOCAL.getText('101146') + WMM.Server_Count
    return isTile(Number(this.x.text), Number(this.y.text)) ? undefined : LOCAL.getText('101147')
  }
}

/**
 * Replaces text that is no number with the usual value and caps the rest: with a most of 99, "250"
 * becomes 99. There is no lower bound, so a server of 0 stays until refusal turns it down.
 */
function correct(field: EditBox, usual: number, most: number) {
  field.text = String(isNumber(field.text) ? Math.min(Number(field.text), most) : usual)
}
