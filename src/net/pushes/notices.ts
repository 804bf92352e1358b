import type { Worded } from '#/protocol/notices'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { findService, serviceInUse } from '@/framework/service'
import { Obj } from '@/framework/tool'
import { handle, handleAny } from '../dispatch'
import { ResponseId } from '../ids'

const { HeroNoticeData, SystemNoticeData, SystemNoticeType } = GameDefine

/** What can stand in a text: an object would show as "[object Object]". */
const plain = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

/** A text id and its arguments, of which some are text ids again. Empty without an id. */
function textOf({ m, p }: Worded): string {
  const values = Array.isArray(p) ? p : []
  const words = values.map(value =>
    Number(value?.t) === 1 ? LOCAL.getText(plain(value.v)) : plain(value?.v),
  )
  return plain(m) && LOCAL.getTextWithParas(plain(m), words)
}

handle(ResponseId.PUSH_NOTICE, ({ msg, rolltimes, type, params }) => {
  if (typeof msg !== 'string' || !msg) return
  const kind = Obj.getPropertyNumberByNames({ type }, SystemNoticeType.NONE, 'type')
  const player = (name: string) => Obj.getPropertyStringByNames(params, '', name)
  serviceInUse('ui')?.AddSystemNotice(
    new SystemNoticeData(msg, rolltimes, kind, player('fromPlayerInfo'), player('toPlayerInfo')),
  )
})
handle(ResponseId.PUSH_NOTICE_PARA, notice => {
  const text = textOf(notice)
  if (text) serviceInUse('ui')?.AddSystemNotice(new SystemNoticeData(text))
})
handle(ResponseId.PUSH_HERO_NOTICE, ({ m, heroid, uid, username }) => {
  // Skips the notice for the player's own hero, which was just shown.
  if (String(uid) === DATA.UserData.StrUid || !TABLE.getTableDataById('hero', heroid)) return
  if (serviceInUse('ui'))
    findService('heroNotices')?.AddHeroNotice(
      new HeroNoticeData(plain(m), heroid, String(uid), plain(username)),
    )
})

handle(ResponseId.PUSH_COMMON_MESSAGE, message => {
  const text = textOf(message)
  if (text) serviceInUse('ui')?.ShowTips(text)
})
handleAny(ResponseId.PUSH_STRTIPS, ({ text }) => {
  if (text) serviceInUse('ui')?.ShowTips(LOCAL.getNetMsgText(text))
})
