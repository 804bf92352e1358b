/*
 * Looks for things that the client names but that nothing supplies: services, panel prefabs,
 * request answers and mounted components. Each finder compares names, taken from source text or
 * from live registries, and returns those left over. The one test at the end runs each finder and
 * expects an empty list, so a failure prints the missing names.
 */
import { expect, test } from 'vitest'
import { GameServer } from '#/server/core/GameServer'
import { assets, Prefab } from '@/engine'
import type { RequestName } from '@/net/ids'
import { findPanel, panelNames } from '@/ui/panels'
import { unopened } from '@/ui/panels/unopened'
import '@/boot/features'
import { everywhere, gallery } from './sources'

function unprovidedServices(): string[] {
  const declared = everywhere(/^ {2}interface Services \{\n([\s\S]*?)^ {2}\}/gm).flatMap(block =>
    [...block.matchAll(/^ {4}(\w+):/gm)].map(match => match[1]!),
  )
  // Only a quoted name directly after the bracket counts as provided.
  const provided = everywhere(/\b(?:provide\w*|singleton)\(\s*'(\w+)'/g)
  return declared.filter(name => !provided.includes(name))
}

/**
 * Panels listed in `unopened` are excused from having a prefab.
 */
const panelsWithoutPrefab = () =>
  panelNames().filter(name => !(name in unopened) && !assets.has(findPanel(name)!.ownPath, Prefab))

/** A request that only a handler or a send limit names is not sent. */
function unansweredRequests(): string[] {
  const { answers } = new GameServer()
  // The lookbehind skips mentions such as `handle(RequestId.X` and `=== RequestId.X`. Any other
  // mention counts as sending.
  const sent = everywhere(
    /(?<!\b(?:handle|handleAny|fight)\(\s*|=== )RequestId\.(\w+)/g,
    path => !path.endsWith('/MsgIdSettings.ts'),
  )
  return sent.filter(name => name !== 'LOGIN' && !answers.has(name as RequestName))
}

/**
 * A word character before the bracket marks a type argument: `Map<Node` is no tag, while ` <Node`
 * is.
 */
const TAG = /(?<!\w)<([A-Z]\w*)/g

/** A component is mounted as a tag of a prefab, by `addComponent` or `addToCanvas`, or as the base of another class. */
function unmountedComponents(): string[] {
  // The whole "A<T> extends B" is captured, so that its first and last words give class and base.
  const pairs = everywhere(/\bclass (\w+(?:<[^{]*?>)?\s+extends \w+)/g)
  const bases = new Map(pairs.map(pair => [/^\w+/.exec(pair)![0], /\w+$/.exec(pair)![0]]))
  // Climbs from base to base until `Component`. A chain that leaves the searched sources ends at
  // undefined and counts as no component.
  const isComponent = (name?: string): boolean =>
    name === 'Component' || (name !== undefined && isComponent(bases.get(name)))
  const mounted = new Set([
    ...bases.values(),
    ...everywhere(TAG, path => path.endsWith('.tsx')),
    ...everywhere(TAG, undefined, gallery),
    ...everywhere(/\b\w*[aA]ddComponent\(\s*(?:[\w.]+, )?([A-Z]\w*)/g),
    ...everywhere(/\baddToCanvas\(([A-Z]\w*)/g),
  ])
  // Classes elsewhere are not reported, though they still serve as links in the chain of bases.
  const features = everywhere(/\bclass (\w+)/g, path => /^src\/(features|ui|boot)\//.test(path))
  return features.filter(name => isComponent(name) && !mounted.has(name))
}

test.each([
  ['service has a provider', unprovidedServices],
  ['panel has a prefab', panelsWithoutPrefab],
  ['request has an answer of the local server', unansweredRequests],
  ['component is mounted by a prefab, by code or by a sample of the gallery', unmountedComponents],
])('every %s', (_, findMissing) => {
  expect(findMissing()).toEqual([])
})
