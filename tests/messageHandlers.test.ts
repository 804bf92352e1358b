/*
 * Checks by text search that each `onFMessage_` handler under `src` names a known message and
 * types its parameter to match. `faultsIn` first gathers the known names from all sources, then
 * goes through the handlers and returns one line of advice per fault. One test runs it on the real
 * files, the other on a small sample that proves it can find faults.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { AllianceMsgs, MvcMsgs, SubPackMsgs } from '@/core/const'

// The router finds a handler by its name at run time, so the compiler can't tell that one is misspelt.

const DECLARATION = /^ {2}interface MessageData \{$(.*?)^ {2}\}/gms
/**
 * Exactly four spaces of indentation keep the fields of nested types from counting as messages.
 */
const DECLARED_NAME = /^ {4}(\w+)\??:/gm
/** A method or a field, with its parameters. */
const HANDLER = /^\s*(?:\w+ )*onFMessage_(\w+)\s*(?:[=:]\s*)?\(([^)]*)\)/gm

function faultsIn(sources: Record<string, string>): string[] {
  // Names are complete before any handler is judged, because a message may be declared in another
  // file than its handler.
  const known = new Set([MvcMsgs, SubPackMsgs, AllianceMsgs].flatMap(({ Names }) => Object.keys(Names)))
  for (const text of Object.values(sources))
    for (const [, body = ''] of text.matchAll(DECLARATION))
      for (const [, name = ''] of body.matchAll(DECLARED_NAME)) known.add(name)

  const faults: string[] = []
  for (const [file, text] of Object.entries(sources))
    for (const [, name = '', parameters = ''] of text.matchAll(HANDLER)) {
      // A `this` parameter is not a message: `this: Panel` alone leaves an empty text, so such a
      // handler needs no message type.
      const takesMessage = parameters.replace(/this: \w+,?/, '').trim() !== ''
      const fault = (advice: string) => faults.push(`${file}: onFMessage_${name} ${advice}`)
      // An unknown name gets only the first advice, as its parameter can't be judged.
      if (!known.has(name))
        fault('handles no message: correct the name, or declare it in interface MessageData')
      else if (takesMessage && !parameters.includes(`Message<'${name}'>`))
        fault(`must type its parameter as FMessage<'${name}'>`)
    }
  return faults
}

test('every onFMessage_ method handles a declared message, and takes that message', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.tsx?$/.test(file))
    .map(file => `src/${file}`)
  expect(faultsIn(Object.fromEntries(files.map(file => [file, readFileSync(file, 'utf8')])))).toEqual([])
})

test('a misspelt handler and one that takes another message are found', () => {
  // `Ping` is right and must stay unreported. `START_LOGIN` isn't declared here, so it has to come
  // from the constants.
  const panel = `
  interface MessageData {
    Ping: number
  }
  onFMessage_Ping(this: Panel, { data }: FMessage<'Ping'>): boolean {}
  onFMessage_Pign(): boolean {}
  override onFMessage_START_LOGIN(message: FMessage<'Ping'>): boolean {}`
  expect(faultsIn({ panel })).toEqual([
    expect.stringContaining('onFMessage_Pign handles no message'),
    expect.stringContaining('onFMessage_START_LOGIN must type its parameter'),
  ])
})
