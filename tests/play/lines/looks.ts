import type { Game } from '#/tests/play'
import type { Node } from '@/engine'

/** Countdowns go on between two looks at a panel. */
const TIME = /\d*\d:\d\d(:\d\d)?|\d+d \d+h|(\d+[smh] ?)+\b/g
/**
 * Marks of what is new, which go when the player has seen them; hands, which point at something after a while; running
 * lights; and what is drawn by lot: the badge of a new alliance, the coin tree's digits.
 */
const PASSING = /\/(new|Hand)[/#!=]|#(ring_light|bulb_lit)$|AllianceCreateView.*#icon_alliance|\/digit=/

/**
 * All that a panel shows, and doesn't move: texts, pictures and which buttons work, by the names of their nodes. Its frame is transparent
 * while another panel covers it.
 */
export const looksOf = (panel: Node | null, client: Game['client']): string[] =>
  (panel?.children ?? [])
    .flatMap(part => looksBelow(part, client, '', true))
    .filter(look => !PASSING.test(look))

function looksBelow(node: Node, client: Game['client'], above: string, isFrame = false): string[] {
  if (!node.active || (node.opacity === 0 && !isFrame)) return []
  const { Animation, TextRenderer, Sprite, Button } = client.engine
  if (node.getComponent(Animation)?.isPlaying) return []
  const path = `${above}/${node.name}`
  const [picture, button] = [node.getComponent(Sprite), node.getComponent(Button)]
  return [
    ...node
      .getComponents(TextRenderer)
      .map(({ runs }) => `${path}=${runs.map(({ text }) => text.replace(TIME, 'soon')).join('')}`),
    ...(picture ? [`${path}#${picture.spriteFrame?.name}`] : []),
    ...(button ? [`${path}!${button.interactable}`] : []),
    ...node.children.flatMap(child => looksBelow(child, client, path)),
  ]
}

const count = (looks: string[], look: string) => looks.filter(one => one === look).length

/** What differs between two looks at the same is chance or motion. */
export function changes(before: string[][], after: string[][]): string[] {
  return [...new Set([...before, ...after].flat())].flatMap(look => {
    const [then, now] = [before, after].map(all => all.map(looks => count(looks, look))) as [
      number[],
      number[],
    ]
    if (Math.min(...then) > Math.max(...now)) return `- ${look}`
    return Math.max(...then) < Math.min(...now) ? `+ ${look}` : []
  })
}
