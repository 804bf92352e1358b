import type { Plugin } from 'vite'

/** The module through which a build runs each `import()`, with the files that the import needs. */
const HELPER = '\0vite/preload-helper.js'

const CODE = `
  import { importFetched } from '/scripts/bundling/importFetched.ts'
  export const __vitePreload = importFetched
  export const __vitePreloadThunk = (load, files) => importFetched(load, files).then(thunk => thunk?.())
`

/** Lets `import()` fetch its files first: see `importFetched`. */
export function fetchedImports(): Plugin {
  let isReplaced = false
  return {
    name: 'fetched-imports',
    enforce: 'pre',
    apply: (_, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    config: () => ({
      build: {
        modulePreload: {
          // A module without dependencies would come without a list.
          resolveDependencies: (file, files) => (files.length > 0 ? files : [file]),
        },
      },
    }),
    load(id) {
      if (id !== HELPER) return
      isReplaced = true
      return CODE
    },
    buildEnd(error) {
      // It is a private module, which a new version of the package may have renamed.
      if (!error && !isReplaced) this.error(`vite has no module ${HELPER.slice(1)} any more`)
    },
  }
}
