/*
 * Scrolls a chat of 5,000 lines and one of 50, each step moving its own list and then stepping the
 * canvas they share. Before that, a paged list proves that its visible bubbles keep their places
 * when older lines come in above them; it is destroyed before the measured lists open.
 */
import window from '#/assets/ko_prefab/ui/NchatMainPanel'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { toWorld } from '@/engine'
import { ChatBubble } from '@/features/chat/cells/ChatBubble'
import { ChatInfoData } from '@/features/chat/model/ChatInfoData'
import { MessageList } from '@/features/chat/window/MessageList'
import { FWSEnv } from '@/framework/errors'
import type { Sides } from './Bench'

/** Pixels a frame: about three lines. */
const SPEED = 300

const said = (i: number) =>
  new ChatInfoData().UpdateDataFromOldServer({
    msg: `Line ${i} ${'and so on '.repeat(i % 5)}`,
    serverTime: 1_800_000_000_000 + 1000 * i,
    senderInfo: {
      fuuid: i % 7,
      playerInfo: { _data: { nickname: `Captain ${i % 7}` } },
      level: 9,
      province: 1,
    },
  })

export async function longChat(): Promise<Sides> {
  FWSEnv.DEBUG = false
  const canvas = gameCanvas()

  const open = async (count: number, isPaged: boolean) => {
    const node = window.instantiate()
    canvas.ui.popLayer.addChild(node)
    const list = node.getComponentInChildren(MessageList)!
    await canvas.wait(0.1)
    list.show(
      Array.from({ length: count }, (_, i) => said(i)),
      isPaged,
    )
    return { node, list }
  }

  const scrolling = async (count: number) => {
    const { scrollView } = (await open(count, false)).list
    const way = scrollView.maxOffset.y
    let travelled = 0
    return () => {
      // Runs to the end and back: with a way of 1000, going from 900 to 1200 gives an offset of
      // 800.
      travelled = (travelled + SPEED) % (2 * way)
      // Only a timed scroll tells the list that it has moved. This one ends within the frame.
      scrollView.scrollTo({ y: way - Math.abs(way - travelled) }, 0.001)
      canvas.step()
    }
  }

  const paged = await open(5000, true)
  // Text and rounded height together, so a bubble that has shifted no longer matches its earlier
  // entry.
  const places = () =>
    paged.list.content
      .getComponentsInChildren(ChatBubble)
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ words, node }) => `${words.text}@${Math.round(toWorld(node, { x: 0, y: 0 }).y)}`)
  const before = places()
  paged.list.onMoveAtStart()
  canvas.step()
  // New bubbles may join, but none may be lost or shifted. An empty list is refused separately,
  // because `every` would pass on it.
  if (before.length === 0 || !before.every(place => places().includes(place)))
    throw new Error('The list has moved while older lines were put in above')
  paged.node.destroy()

  const bare = await scrolling(50)
  return { bare, ours: await scrolling(5000) }
}
