import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { assets, instantiate, Prefab } from '@/engine'
import { X } from '@/framework/errors'
import { UI } from '@/ui'
import type { HeroNotice } from './HeroNotice'
import { heroText } from './heroText'

const [EPIC, LEGENDARY] = [4, 5]

export const heroNotices = {
  /** A legendary hero gets a banner, an epic one a line in the news. */
  AddHeroNotice(notice: GameDefine.HeroNoticeData): void {
    const quality = Number(TABLE.getTableDataById('hero', notice.heroId)?.quality)
    if (quality === LEGENDARY) showBanner(notice)
    if (quality !== EPIC) return
    const text = heroText(notice, notice.userName, 'SR')
    UI.AddSystemNotice(new GameDefine.SystemNoticeData(text, 1, undefined, notice.playerUid))
  },
}

/** The banner joins the canvas with the first legendary hero, and stays there. */
function showBanner(notice: GameDefine.HeroNoticeData) {
  const canvas = UI.node
  assets.load('ko_prefab/hero/HeroBanner', Prefab, (error, prefab) => {
    if (!prefab) return X.warn('No hero banner', error)
    if (!canvas.isValid) return
    const banner = canvas.find('HeroNoticeNode') ?? instantiate(prefab)
    if (!banner.parent) canvas.addChild(banner)
    ;(banner.getComponent('HeroNotice') as HeroNotice).NoticeByNoticeData(notice)
  })
}
