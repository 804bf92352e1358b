import { expect, test } from 'vitest'
import { builtPanels } from '#/tests/builtPanels'
import { PANEL_ARGUMENTS } from '#/tests/panelArguments'
import { type Game, play } from '#/tests/play'
import type { Node } from '@/engine'
import type { PanelName } from '@/ui/panels'

/** They play a scene or a battle, and don't show the player's state. */
const SCENES =
  /Guide|^Npc|^RestartGame$|Battle(Main|Win|Lose)Panel|^WorldBoss(Appear|Come)TipPanel$|^TreasurePanel$/
/** Countdowns go on between two looks at a panel. */
const TIME = /\d*\d:\d\d(:\d\d)?|\d+d \d+h/g
/** Marks of what is new. They go when the player has seen them. */
const NEW = /\/new[/#!=]/

const panels = builtPanels.filter(name => !SCENES.test(name))

async function openAll(game: Game): Promise<Map<PanelName, string[]>> {
  const ui = game.client.service('ui')
  ui.CloseAllUI()
  for (const name of panels) ui.OpenUI(name, ...((PANEL_ARGUMENTS[name] ?? []) as []))
  await game.wait(3)
  return looks(game)
}

/** All that the open panels show: texts, pictures and which buttons work, by the names of their nodes. */
function looks({ client }: Game): Map<PanelName, string[]> {
  const ui = client.service('ui')
  return new Map(panels.map(name => [name, looksBelow(ui.getUIByUIData(name), client)]))
}

function looksBelow(node: Node | null, client: Game['client'], above = ''): string[] {
  if (!node?.active || node.opacity === 0) return []
  const { TextRenderer, Sprite, Button } = client.engine
  const path = `${above}/${node.name}`
  const [picture, button] = [node.getComponent(Sprite), node.getComponent(Button)]
  return [
    ...node
      .getComponents(TextRenderer)
      .map(({ runs }) => `${path}=${runs.map(({ text }) => text.replace(TIME, 'soon')).join('')}`),
    ...(picture ? [`${path}#${picture.spriteFrame?.name}`] : []),
    ...(button ? [`${path}!${button.interactable}`] : []),
    ...node.children.flatMap(child => looksBelow(child, client, path)),
  ].filter(look => !NEW.test(look))
}

const count = (looks: string[], look: string) => looks.filter(one => one === look).length

/** What differs between two looks at the same is chance or motion. */
function staleLooks(kept: string[][], fresh: string[][]): string[] {
  return [...new Set([...kept, ...fresh].flat())].flatMap(look => {
    const [now, then] = [kept, fresh].map(all => all.map(looks => count(looks, look))) as [number[], number[]]
    if (Math.min(...now) > Math.max(...then)) return `- ${look}`
    return Math.max(...now) < Math.min(...then) ? `+ ${look}` : []
  })
}

test.each([
  ['a moment', 0],
  ['a night', 30],
])(
  'after %s without a line each open panel shows what it would show if it was opened now',
  async (_, hours) => {
    const game = await play({ player: 'rich' })
    await openAll(game)
    // The client of a sleeping phone goes on trying without a question.
    game.client.NET.setReConnCountOn(false)
    game.online = false
    game.onServer.playElsewhere(game.player)
    await game.stayInBackground(hours)
    game.online = true
    const itemsOf = () => game.server.stateOf(game.player).items as { itemId: number; amount: number }[]
    const before = structuredClone(itemsOf())
    await game.wait(14)
    const now = new Map(itemsOf().map(({ itemId, amount }) => [itemId, amount]))
    // A panel that acts when it opens must not do so again.
    expect(before.filter(({ itemId, amount }) => (now.get(itemId) ?? 0) < amount)).toEqual([])

    const kept = [looks(game)]
    await game.wait(0.35)
    kept.push(looks(game))
    const fresh = [await openAll(game), await openAll(game)]
    const faults = panels.flatMap(name => {
      const both = [kept, fresh].map(all => all.map(one => one.get(name)!)) as [string[][], string[][]]
      // A panel that has nothing left to show has closed.
      if (both.flat().some(({ length }) => length === 0)) return []
      const stale = staleLooks(...both)
      return stale.length > 0 ? `${name}: ${stale.length}\n${stale.slice(0, 5).join('\n')}` : []
    })
    expect([...game.errors, ...faults]).toEqual([])
  },
  300_000,
)
