/*
 * Fetches the player's mails over the network, stores them, and opens one that fits in its panel.
 * `withMail` builds the function behind each entry, and `withReport` adds a second request for the
 * report of a monster battle. A view therefore opens only after the replies have arrived. The last
 * sample puts three report widgets into one dialog and fills them by hand.
 */
import { Dialog, List } from '#/assets/kit'
import totals from '#/assets/ko_prefab/battle_v3/PrefabNBattleMailNvNList'
import attributes from '#/assets/ko_prefab/battle_v3/PrefabNBattleMailPropertyList'
import monsterSummary from '#/assets/ko_prefab/battle_v3/PrefabNBattleMailSummaryPvM'
import type { ReportStr } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import { instantiate, prefab } from '@/engine'
import { carriesReward, groupOf, openMail } from '@/features/mail/kinds'
import { NBPWidgetNvNList } from '@/features/mail/report/widgets/NBPWidgetNvNList'
import { NBPWidgetSummaryPvM } from '@/features/mail/report/widgets/NBPWidgetSummaryPvM'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { Holder } from '../Holder'

const { type_system, type_war, type_attack_monster, type_collect, type_scout } = MailType

/** Fetches the player's mails of a kind, and hands on the newest that fits. */
const withMail =
  (mailType: MailType, use: (mail: Mail) => void, fits = (_: Mail) => true) =>
  () =>
    NET.send(RequestId.MAIL_GET_LIST, { mailType }, ({ data }) => {
      // Stored before the lookup, since `MailList` reads the player's data and not the reply.
      DATA.UserData.UpdateMailList(data!)
      // `find` takes the first match in the stored list. With no match, `use` gets undefined,
      // because the `!` checks nothing at run time. The mailbox ignores its argument and opens
      // anyway; the other samples need a fitting mail.
      use(DATA.UserData.MailList(mailType).find(fits)!)
    })

/**
 * Nests the second request in the first, as the report's id is known only from the mail. The
 * callback gets both the mail and its report.
 */
const withReport = (use: (mail: Mail, reportStr: ReportStr) => void) =>
  withMail(type_attack_monster, mail =>
    NET.send(RequestId.MAIL_GETREPORT, { reportId: mail.reportId! }, ({ data }) =>
      use(mail, data!.reportStr!),
    ),
  )

/**
 * A mail without any content also passes: `content?.includes` is then undefined, and its negation
 * is true.
 */
const isOwnScout = ({ content }: Mail) => !content?.includes('scoutUid')

/**
 * Defines the dialog as a prefab, so that each run of the sample can instantiate it anew.
 */
const spareWidgets = prefab(() => (
  <Dialog name="spareWidgets" title="102296" width={600} height={940}>
    <Holder />
    <List width={560} height={830}>
      {[monsterSummary, totals, attributes].map(widget => instantiate(widget))}
    </List>
  </Dialog>
))

export default {
  Mailbox: withMail(type_system, () => UI.OpenUI('MailPanel')),
  'Mail: with a place': withMail(type_system, openMail, ({ xmlId }) => xmlId === 11001),
  'Mail: with gifts': withMail(type_system, openMail, carriesReward),
  'Mail: gathering': withMail(type_collect, openMail),
  'Mail: scouting': withMail(type_scout, openMail),
  'Report: monster': withMail(type_attack_monster, openMail),
  'Report: raid': withMail(type_war, openMail),
  'Report: scout': withMail(type_scout, mail => UI.OpenUI('NBattleReportMail', mail, [mail]), isOwnScout),
  'Report: older battle panel': withReport((mail, reportContent) => {
    // A copy with the report added, so the stored mail stays as it was. The panel gets the same
    // copy twice, as the mail and as the only entry of its list.
    const old = { ...mail, reportContent }
    UI.OpenUI('MailBattlePanel', old, [old])
  }),
  'Report: older scout panel': withMail(type_scout, mail =>
    UI.OpenUI('MailScoutDetailPanel', mail, groupOf(mail)),
  ),
  'Report: spare widgets': withReport((mail, reportStr) => {
    // The dialog goes into the layer first; then the widgets are found by their component class
    // and given the same mail and report.
    const dialog = spareWidgets.instantiate()
    UI.popLayer.addChild(dialog)
    dialog.getComponentInChildren(NBPWidgetSummaryPvM)!.setMailData(mail, { reportStr })
    dialog.getComponentInChildren(NBPWidgetNvNList)!.setMailData(mail, { reportStr })
  }),
}
