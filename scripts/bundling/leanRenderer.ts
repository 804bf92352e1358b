import type { Plugin } from 'vite'

/** What takes the place of modules of the renderer. */
const INSTEAD: [module: RegExp, code: string][] = [
  // Its own events, filters and sprite sheets: `View` starts without them.
  [/\/(environment-\w+\/\w+All|spritesheet\/init)\.mjs$/, ''],
  // It opens a second WebGL context to ask for the precision that WebGL 2 guarantees.
  [/\/getMaxFragmentPrecision\.mjs$/, `export const getMaxFragmentPrecision = () => 'highp'`],
]

/** Leaves out of the build what costs each start time, and does nothing for this game. */
export const leanRenderer = (): Plugin => ({
  name: 'lean-renderer',
  apply: 'build',
  load: id => (id.includes('/pixi.js/') ? INSTEAD.find(([module]) => module.test(id))?.[1] : undefined),
})
