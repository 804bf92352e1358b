// What the tests run, built into one file: see ../program.ts
export const client = () => import('./client')
export const server = () => import('./server')
