import { LOCAL } from '@/core/local'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { PlatformCommon } from '@/platform'
import { RemoteImage } from '@/ui/widgets/RemoteImage'
import type { ActivityConfig } from '../model/records'
import { periodText } from './drawing'

/** The server writes "0" for no text. */
const textOf = (id: string) => (id && id !== '0' ? LOCAL.getText(id) : '')

/** The picture at the head of an activity's view, with its title, description and period. */
export class ActivityBanner extends ComponentBase {
  bgSprite!: Sprite
  titleLabel!: Label
  descLabel!: Label
  timeNode!: Node
  timeLabel!: Label
  /** The end of the picture's name: "banner" or "poster". */
  shape = ''
  /** The prefab has given the words, so only the picture follows the activity. */
  isWorded = false

  show(activity: ActivityConfig, period = periodText(activity)): void {
    const { banner, bannerTittle, bannerDes } = activity
    if (banner) {
      const picture = PlatformCommon.getDynResName(`activity/${banner}_${this.shape}`)
      RemoteImage.showOn(this.bgSprite, picture)
    }
    if (this.isWorded) return
    this.showTexts(bannerTittle, bannerDes)
    this.showPeriod(period)
  }

  showTexts(titleId: string, descId: string): void {
    this.titleLabel.text = textOf(titleId)
    this.descLabel.text = textOf(descId)
  }

  /** The empty text hides the strip. */
  showPeriod(period: string): void {
    this.timeNode.active = period !== ''
    this.timeLabel.text = period
  }
}
