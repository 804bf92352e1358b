import type { Game } from '../Game'

export const hubOf = (game: Game) => {
  const ui = game.client.service('ui')
  return ui.getUIByUIData('ActivityPanel') ?? ui.getUIByUIData('ActivityPanelNew')
}

export const isHubOpen = (game: Game): boolean => hubOf(game) !== null

const stripOf = (game: Game) => hubOf(game)!.getComponentInChildren(game.client.engine.ScrollView)!

/** The activity ids of the open hub's tabs, in their order. */
export const tabIds = (game: Game): number[] => stripOf(game).content!.children.map(tab => Number(tab.name))

/** The ids of the activities whose views show. */
export const shownViews = (game: Game): number[] =>
  game.client.screen
    .find('paper/views')!
    .children.filter(holder => holder.active && holder.children.length > 0)
    .map(holder => Number(holder.name))

/** Scrolls a tab of the open hub into sight, and taps it. */
export function tapTab(game: Game, activityId: number): void {
  const strip = stripOf(game)
  const tab = strip.content!.find(String(activityId))!
  strip.scrollTo({ x: Math.min(tab.x - tab.width / 2, strip.maxOffset.x) })
  game.tap(`strip/${activityId}`)
}

/** Goes to an activity by taps, from the main screen unless a hub is open. */
export async function openActivity(
  game: Game,
  activityId: number,
  button = 'activityBtnNode',
): Promise<void> {
  if (!isHubOpen(game)) {
    await game.press(button)
    await game.wait(0.5)
  }
  tapTab(game, activityId)
  await game.wait(0.5)
}

/** The names from a row of the view's list, counted from the top, down to one of its parts. For `tap` and `text`. */
export function inRow(game: Game, row: number, part: string, above = 'views'): string {
  const list = game.client.screen.find(`${above}/scroll/content`)!
  const node = list.children.toSorted((a, b) => b.y - a.y)[row]!
  for (const one of list.children) one.name = one === node ? 'chosenRow' : 'row'
  return part ? `chosenRow/${part}` : 'chosenRow'
}

/** Taps a claim button, and takes what the reward panel shows. */
export const claim = (game: Game, button = inRow(game, 0, 'claim')): Promise<void> =>
  game.press(button, 'prefabRewardPanel/ordinary')
