import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import type { ServerFrame } from '@/net/ids'
import { findPanel } from '@/ui/panels'
import { changes } from './looks'
import { Panels } from './Panels'

/**
 * So many deeds happen between two looks at the panels. `EACH=1 TAB=0 npm run unit lines/pushes` looks after every single
 * one at the first tab of each panel, for ten minutes; `TAB=1` looks at the second. So many looks also meet what begins by
 * the clock just between two of them, such as an ally's rally.
 */
const [EACH, TAB] = [Number(process.env.EACH ?? 100), Number(process.env.TAB ?? 0)]

/** A push leaves the look selected that the player sees. A new opening selects the one that he wears. */
const SELECTED_LOOK = /\/(towerNode|cells|detail)\//

/** The player rises, plays on another phone, and has a busy leader. */
function* deedsOf({ onServer, player, server }: Game): Generator<string> {
  const { leader } = onServer.ownAlliance(player)
  for (const rank of [4, 2]) {
    const params = { targetUid: player.uid, rank }
    server.answers.get('ALLIANCE_CHANGE_MEMBER_RANK')!({ player: leader, params, server, push: leader.push })
    yield `rank ${rank}`
  }
  onServer.gainExperience(player, 1e10)
  yield 'a new level'
  for (const one of [player, leader])
    for (const name of onServer.deedsElsewhere(one)) yield `${name} of ${one.account}`
}

/** Panels fetch what no push tells. Until it is forgotten, the server repeats each answer, so that only pushes bring news. */
function repeatAnswers({ server: { faults } }: Game): Map<string, ServerFrame> {
  const answers = new Map<string, ServerFrame>()
  faults.onRequest = name => {
    if (name === 'LOGIN' || name === 'HEART') return
    faults.plan(name, (session, { c, o, p }, answer) => {
      const question = `${name} ${JSON.stringify(p)}`
      const known = answers.get(question) ?? answer()
      answers.set(question, known)
      session.send({ ...known, c, o })
    })
  }
  return answers
}

test('what pushes change shows in every open panel as in one that is drawn anew', async () => {
  const game = await play({ player: 'rich' })
  const { onServer, player, server } = game
  onServer.dissolveAlliance(onServer.ownAlliance(player))
  onServer.joinAlliance(onServer.ownAlliance(server.player('rich:ben')), player)
  game.loseLine()
  await game.wait(14)
  const answers = repeatAnswers(game)
  const following = new Panels(game).names.filter(name => !findPanel(name)!.isSnapshot)
  let panels = new Panels(game, following)
  await panels.open()
  for (let tab = 0; tab < TAB; tab++) {
    panels = panels.next
    await panels.open()
  }

  let before = await panels.renewedLooks()
  let deeds: string[] = []
  const faults: string[] = []
  const compare = async () => {
    // Some panels look at the store once a second.
    await game.wait(1.2)
    const [kept, fresh] = [await panels.looksTwice(), await panels.renewedLooks()]
    for (const name of panels.names) {
      const [was, then, now] = [before, kept, fresh].map(all => all.map(looks => looks.get(name)!))
      // A panel that has nothing left to show has closed.
      if ([was, then, now].flat().some(looks => looks!.length === 0)) continue
      const news = changes(was!, now!).filter(change => !SELECTED_LOOK.test(change))
      const missed = changes(then!, now!).filter(change => news.includes(change))
      const when = `${deeds[0]} to ${deeds.at(-1)}`
      if (missed.length > 0) faults.push(`${name}, ${when}:\n${missed.slice(0, 4).join('\n')}`)
    }
    deeds = []
  }
  for (const deed of deedsOf(game)) {
    if (deeds.push(deed) < EACH) continue
    await compare()
    answers.clear()
    before = await panels.renewedLooks()
  }
  await compare()
  expect([...game.errors, ...faults]).toEqual([])
})
