import { expect, test } from 'vitest'
import { GameServer } from '#/server/core/GameServer'
import { assets, Prefab } from '@/engine'
import type { RequestName } from '@/net/ids'
import { findPanel, panelNames } from '@/ui/panels'
import '@/boot/features'
import { MISSING } from './list'
import { everywhere } from './sources'

function unprovidedServices(): string[] {
  const declared = everywhere(/^ {2}interface Services \{\n([\s\S]*?)^ {2}\}/gm).flatMap(block =>
    [...block.matchAll(/^ {4}(\w+):/gm)].map(match => match[1]!),
  )
  const provided = everywhere(/\b(?:provide\w*|singleton|replaceService)\(\s*'(\w+)'/g)
  return declared.filter(name => !provided.includes(name))
}

const panelsWithoutPrefab = () => panelNames().filter(name => !assets.has(findPanel(name)!.ownPath, Prefab))

/** A request that only a handler or a send limit names is not sent. */
function unansweredRequests(): string[] {
  const { answers } = new GameServer()
  const sent = everywhere(
    /(?<!\b(?:handle|handleAny|fight)\(\s*|=== )RequestId\.(\w+)/g,
    path => !path.endsWith('/MsgIdSettings.ts'),
  )
  return sent.filter(name => name !== 'LOGIN' && !answers.has(name as RequestName))
}

/** A component is mounted as a tag of a prefab, by `addComponent` or `addToCanvas`, or as the base of another class. */
function unmountedComponents(): string[] {
  const pairs = everywhere(/\bclass (\w+(?:<[^{]*?>)?\s+extends \w+)/g)
  const bases = new Map(pairs.map(pair => [/^\w+/.exec(pair)![0], /\w+$/.exec(pair)![0]]))
  const isComponent = (name?: string): boolean =>
    name === 'Component' || (name !== undefined && isComponent(bases.get(name)))
  const mounted = new Set([
    ...bases.values(),
    ...everywhere(/(?<!\w)<([A-Z]\w*)/g, path => path.endsWith('.tsx')),
    ...everywhere(/\b\w*[aA]ddComponent\(\s*(?:[\w.]+, )?([A-Z]\w*)/g),
    ...everywhere(/\baddToCanvas\(([A-Z]\w*)/g),
  ])
  const features = everywhere(/\bclass (\w+)/g, path => /^src\/(features|ui|boot)\//.test(path))
  return features.filter(name => isComponent(name) && !mounted.has(name))
}

test.each([
  ['services', 'has no provider', unprovidedServices],
  ['panels', 'has no prefab', panelsWithoutPrefab],
  ['answers', 'is sent, and the local server has no answer to it', unansweredRequests],
  ['components', 'is mounted by no prefab and no code', unmountedComponents],
] as const)('the list of missing %s is true', (kind, lack, findMissing) => {
  const missing = findMissing()
  const listed: readonly string[] = MISSING[kind]
  expect([
    ...missing
      .filter(name => !listed.includes(name))
      .map(name => `${name} ${lack}: build it, or add it to "${kind}" in tests/missing/list.ts`),
    ...listed
      .filter(name => !missing.includes(name))
      .map(name => `${name} is not missing: strike it out of "${kind}" in tests/missing/list.ts`),
  ]).toEqual([])
})
