/*
 * Walks chains of prerequisites to their end and compares the sciences shown on the way, noted as
 * "lacks" while conditions remain and as "learn" otherwise.
 */
import { expect, test } from 'vitest'
import type { ScienceGuideNode } from '../rules/prerequisites'
import { ResearchRoute } from './ResearchRoute'

const link = (id: number, ...conditions: ScienceGuideNode[]): ScienceGuideNode => ({ id, conditions })

test.each([
  ['one science', link(1), 'learn 1'],
  ['two levels of one group', link(1, link(2), link(3)), 'lacks 1, learn 2, learn 3, learn 1'],
  [
    'a branch below a single prerequisite',
    link(1, link(2, link(3), link(4, link(5)))),
    'lacks 1, lacks 2, learn 3, lacks 4, learn 5, learn 4, learn 2, learn 1',
  ],
])('the route through %s', (_, chain, expected) => {
  const route = new ResearchRoute(chain)
  const steps: string[] = []
  // The callback of advance adds the shown id before it answers, so the current step counts as
  // learned.
  const learned = new Set<number>()
  for (let goesOn = true; goesOn; ) {
    const { id, conditions } = route.shown
    steps.push(`${conditions.length > 0 ? 'lacks' : 'learn'} ${id}`)
    // After a learned step advance descends by itself, so "lacks 1" appears once in the second
    // case.
    if (conditions.length > 0) route.descend()
    else goesOn = route.advance(one => learned.add(id).has(one.id))
  }
  expect(steps.join(', ')).toBe(expected)
})
