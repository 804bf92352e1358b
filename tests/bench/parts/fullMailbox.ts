import mailbox from '#/assets/ko_prefab/ui/MailPanel'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import { MailItem } from '@/features/mail/mailbox/MailItem'
import { MailPanel } from '@/features/mail/mailbox/MailPanel'
import { FWSEnv } from '@/framework/errors'
import type { Sides } from './Bench'

/** Pixels a frame: two and a half rows. */
const SPEED = 300

export async function fullMailbox(): Promise<Sides> {
  FWSEnv.DEBUG = false
  const canvas = gameCanvas()

  /** Both mailboxes stay open, each with the rows that the store held when it opened. */
  const scrolling = async (count: number) => {
    const mails = Array.from({ length: count }, (_, i) => ({
      mailId: i,
      mailType: MailType.type_system,
      status: i % 2,
      isFavorites: 0,
      sendTime: 1_800_000_000 - 60 * i,
      xmlId: 0,
      rewardStatus: 0,
      title: `Letter ${i}`,
      content: 'A chest is waiting',
    }))
    DATA.UserData.UpdateMailList({ mails })
    const node = mailbox.instantiate()
    canvas.ui.popLayer.addChild(node)
    const panel = node.getComponent(MailPanel)!
    panel.onShow([])
    panel.enabled = false
    await canvas.wait(1)
    const { scrollview, content } = panel.list
    const way = content.height - scrollview.node.height
    let travelled = 0
    const step = () => {
      travelled = (travelled + SPEED) % (2 * way)
      // Only a timed scroll tells the table that it has moved. This one ends within the frame.
      scrollview.scrollTo({ y: way - Math.abs(way - travelled) }, 0.001)
      canvas.step()
    }
    const titles = () => node.getComponentsInChildren(MailItem).map(row => row.tittle.text)
    for (let frame = 0; frame < 10; frame++) step()
    if (!titles().includes('Letter 26')) throw new Error(`The list doesn't scroll: ${titles()}`)
    return step
  }

  const bare = await scrolling(50)
  return { bare, ours: await scrolling(1000) }
}
