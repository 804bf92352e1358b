/*
 * Checks the import rules between the project's layers on sources given as plain strings. The
 * cases of the table share one sound project, PROJECT: each writes a single file into it, passes
 * the whole as a Map of path to code to `findProblems`, and names a fragment of the message it
 * expects, or none. As the rest of the project is sound, a message can come only from the written
 * file or from a loop it closes through imports already there. A second test gives `unusedFiles` a
 * small project of its own.
 */
import { expect, test } from 'vitest'
import { findProblems, unusedFiles } from './rules.mjs'

/**
 * These seven paths are also empty files of PROJECT, so an import that points at one of them finds
 * its target. In the cases `@/` leads to src/ and `#/` to the project's root:
 * '#/server/bag/feature' is SERVER.
 */
const ENGINE = 'src/engine/node/Node.ts'
const NET = 'src/net/index.ts'
const BAG = 'src/features/bag/BagPanel.ts'
/**
 * hud already imports this feature, so one import from here closes a loop: through hud it has two
 * features, through home, which imports hud, it has three.
 */
const TUTORIAL = 'src/features/tutorial/GuideData.ts'
/**
 * Outside src/ and its features: it may import hud's inner MainUI, which BAG may not, yet the
 * renderer, the server and zod are closed to it as well.
 */
const PREFAB = 'assets/ko_prefab/Bag.tsx'
/**
 * Here an import of types counts too: `import type` from '@/net' is refused, while NET may take
 * types from the protocol.
 */
const PROTOCOL = 'protocol/bag.ts'
const SERVER = 'server/bag/feature.ts'

/** A sound project in which home imports hud, and hud imports tutorial. Each case writes one file of it. */
const PROJECT = {
  'src/engine/view/startView.ts': "import { Sprite } from 'pixi.js'",
  'src/display/lists/index.ts': '',
  'src/core/const/index.ts': '',
  'src/core/table/index.ts': '',
  'src/net/ids/index.ts': '',
  'src/platform/mini/install.ts': '',
  'src/ui/index.ts': "import { NET } from '@/net'",
  'src/features/bag/feature.ts': '',
  'src/features/bag/boxes/open.ts': "import '../use/rules'",
  'src/features/bag/use/rules.ts': '',
  'src/features/tutorial/index.ts': '',
  'src/features/home/index.ts': "import { fly } from '@/features/hud'",
  'src/features/hud/index.ts': "import { step } from '../tutorial'",
  'src/features/hud/MainUI.ts': '',
  'content/tables/item.ts': '',
  ...Object.fromEntries([ENGINE, NET, BAG, TUTORIAL, PREFAB, PROTOCOL, SERVER].map(file => [file, ''])),
}

/**
 * A case marked with this expects an empty list, so it fails on any problem, not just on the one
 * it is about.
 */
const FINE = null

// Many cases stand beside a near twin with the other outcome. So use/use.ts importing
// '../boxes/open' makes no loop of files, but boxes/open.ts imports use/rules.ts, and the two
// folders then need each other; with `await import` the same line passes. A late import excuses no
// step upwards, though: ENGINE may not load '@/ui' that way either.
test.each<[file: string, code: string, problem: string | null]>([
  // The renderer
  [BAG, "import { Sprite } from 'pixi.js'", 'knows the renderer'],
  [BAG, "import 'pixi.js/events'", 'knows the renderer'],
  [BAG, "import { startView } from '@/engine/view/startView'", 'knows the renderer'],
  [PREFAB, "await import('pixi.js')", 'knows the renderer'],
  ['src/main.ts', "import { startView } from '@/engine/view/startView'", FINE],
  // The mini-game edition
  [PREFAB, "import '@/platform/mini/install'", 'out of the native download'],
  ['src/main.ts', "await import('@/platform/mini/install')", FINE],
  // Between features
  [BAG, "import { MainUI } from '@/features/hud/MainUI'", "Import '@/features/hud'"],
  [BAG, "export {\n  MainUI,\n} from '../hud/MainUI'", 'inside another feature'],
  [BAG, "import('../hud/MainUI').then(show)", 'inside another feature'],
  [BAG, "import { fly } from '@/features/hud'", FINE],
  [BAG, "import type { MainUI } from '@/features/hud/MainUI'", FINE],
  [PREFAB, "import { MainUI } from '@/features/hud/MainUI'", FINE],
  ['src/features/bag/bag.test.ts', "import '../hud/MainUI'\nimport '#/server/bag/feature'", FINE],
  [TUTORIAL, "import { fly } from '@/features/hud'", 'each other: tutorial → hud → tutorial'],
  [TUTORIAL, "await import('@/features/home')", 'each other: tutorial → home → hud → tutorial'],
  ['src/shop/ShopPanel.ts', '', 'belongs to no layer'],
  // Between a feature's folders
  ['src/features/bag/use/use.ts', "import '../boxes/open'", 'each other: bag/boxes → bag/use → bag/boxes'],
  ['src/features/bag/use/use.ts', "await import('../boxes/open')", FINE],
  // Upwards, however it is written
  [ENGINE, "import { NET } from '@/net'", 'point down'],
  [ENGINE, "const { UI } = await import(/* late */ '@/ui')", 'point down'],
  [ENGINE, `import(\`../../features/\${name}/feature.ts\`)`, 'point down'],
  [ENGINE, "import.meta.glob<() => void>('/src/**/feature.{ts,tsx}')", 'point down'],
  [ENGINE, "import.meta.glob(['/src/**/feature.ts', '!**/bag/**'])", FINE],
  [ENGINE, "type A = typeof import('@/ui')\ntype B = import('@/ui').UI\n// import('@/ui')", FINE],
  [BAG, "await import('#/server/bag/feature')", 'src/ may not load server/'],
  [PREFAB, "import.meta.glob('/server/*/feature.ts')", 'assets/ may not load server/'],
  ['src/boot/features.ts', "import.meta.glob('../features/*/feature.ts', { eager: true })", FINE],
  ['src/boot/features.ts', "import.meta.glob('../features/bag/*.ts')", 'point down'],
  // The server
  [SERVER, "import { UI } from '@/ui'", 'shows nothing'],
  [SERVER, "import { fly } from '@/features/hud'", 'shows nothing'],
  [SERVER, "import { List } from '@/display/lists'", 'shows nothing'],
  [SERVER, "await import('#/assets/ko_prefab/Bag')", 'shows nothing'],
  [SERVER, "import { setting } from '@/core/table'", 'empty on the server'],
  [SERVER, "import '#/protocol/bag'\nimport 'zod'\nimport '@/core/const'", FINE],
  // The protocol
  [NET, "import { bag } from '#/protocol/bag'", 'Schemas stay out'],
  [NET, "import { type Bag } from '#/protocol/bag'", 'Schemas stay out'],
  [PREFAB, "import { z } from 'zod/mini'", 'Schemas stay out'],
  [NET, "import type { Bag } from '#/protocol/bag'\nimport type { z } from 'zod'", FINE],
  [PROTOCOL, "import 'zod'\nimport '@/net/ids'\nimport '@/core/const'\nimport '#/content/tables/item'", FINE],
  [PROTOCOL, "import type { ValueOf } from '@/core/const'", FINE],
  [PROTOCOL, "import { NET } from '@/net'", 'the protocol may use only'],
  [PROTOCOL, "import type { NetMgr } from '@/net'", 'the protocol may use only'],
  [PROTOCOL, "export type { NetMgr } from '@/net'", 'the protocol may use only'],
  [PROTOCOL, "type Net = import('@/net').NetMgr", 'the protocol may use only'],
  [PROTOCOL, "import type { bag } from '#/server/bag/feature'", 'the protocol may use only'],
  // Loops of files
  ['src/ui/index.ts', "import '.'", 'import loop'],
  ['src/ui/index.ts', "await import('.')", FINE],
])('%s: %j', (file, code, problem) => {
  // The written file comes after the spread, so it replaces PROJECT's file of the same path; a new
  // path, such as src/shop/ShopPanel.ts, is added. PROJECT itself stays unchanged for the next
  // case.
  const problems = findProblems(new Map(Object.entries({ ...PROJECT, [file]: code })))
  // Exactly one message: a second one for the same import fails the case too.
  expect(problems).toEqual(problem ? [expect.stringContaining(problem)] : [])
})

test('a file that nobody imports is found; types and tests count as importers', () => {
  const sources = {
    'src/main.ts': "import { UI } from '@/ui'",
    'src/ui/index.ts': "import type { Shape } from './Shape'",
    'src/ui/Shape.ts': '',
    'src/ui/lonely.ts': '',
    'src/ui/tested.ts': '',
    'src/ui/contract.ts': "declare module '@/framework/service' {}",
    'tests/play/ui.test.ts': "import '@/ui/tested'",
  }
  // The list must hold this file alone. main.ts and contract.ts have no importer either, and still
  // must not be named.
  expect(unusedFiles(new Map(Object.entries(sources)))).toEqual([
    expect.stringContaining('src/ui/lonely.ts is imported by nobody'),
  ])
})
