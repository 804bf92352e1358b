import type { Plugin } from 'vite'

/** The module through which a build runs each `import()`, with the files that the import needs. */
const HELPER = '\0vite/preload-helper.js'

const CODE = `
  import { importFetched } from '/scripts/bundling/importFetched.ts'
  export const __vitePreload = importFetched
  export const __vitePreloadThunk = (load, files) => importFetched(load, files).then(thunk => thunk?.())
`

/** Lets `import()` fetch its files first: see `importFetched`. */
export const fetchedImports = (): Plugin => ({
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
  load: id => (id === HELPER ? CODE : undefined),
})
