// Node keeps this module for all tests of a thread, and with it the compiled program.
const { readFileSync } = require('node:fs')
const { createRequire, wrap } = require('node:module')
const { Script } = require('node:vm')

const scripts = new Map()

/** The files that a resource host has made, by their path: pictures, texts, all tables. They are a tenth of a start. */
exports.hosted = new Map()

/**
 * Returns a function that runs the file anew. Merely calling again what it has exported would be slow: the engine would
 * go on with what it has learned about the objects of the first game, and play all later ones at half the speed.
 */
exports.compile = file => {
  if (!scripts.has(file)) scripts.set(file, new Script(wrap(readFileSync(file, 'utf8')), { filename: file }))
  return () => {
    const module = { exports: {} }
    scripts.get(file).runInThisContext()(module.exports, createRequire(file), module)
    return module.exports
  }
}
