/*
 * Raises one system notice through `UI` and two hero notices through their service. The hero
 * notices share a text id and differ in the hero's number and the player's name.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const { HeroNoticeData, SystemNoticeData } = GameDefine

export default {
  News: () => UI.AddSystemNotice(new SystemNoticeData(LOCAL.getText('104554'), 2)),
  'A legendary hero': () =>
    service('heroNotices').AddHeroNotice(new HeroNoticeData('public117', 106, '1', 'Captain Iron Fox')),
  'An epic hero': () =>
    service('heroNotices').AddHeroNotice(new HeroNoticeData('public117', 105, '1', 'Old Iron')),
}
