import type { Plugin } from 'vite'

/** What takes the place of modules of the renderer. */
const INSTEAD: [module: RegExp, code: string][] = [
  // Its own events, filters and sprite sheets: `View` starts without them.
  [/\/(environment-\w+\/\w+All|spritesheet\/init)\.mjs$/, ''],
  // It opens a second WebGL context to ask for the precision that WebGL 2 guarantees.
  [/\/getMaxFragmentPrecision\.mjs$/, `export const getMaxFragmentPrecision = () => 'highp'`],
]

/** Leaves out of the build what costs each start time, and does nothing for this game. */
export function leanRenderer(): Plugin {
  const left = new Set(INSTEAD)
  return {
    name: 'lean-renderer',
    apply: (_, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    load(id) {
      const found = id.includes('/pixi.js/') ? INSTEAD.find(([module]) => module.test(id)) : undefined
      if (found) left.delete(found)
      return found?.[1]
    },
    buildEnd(error) {
      // These are private modules, which a new version of the package may have renamed.
      if (!error && left.size > 0)
        this.error(`pixi.js has no module ${[...left].map(([module]) => module).join(', ')} any more`)
    },
  }
}
