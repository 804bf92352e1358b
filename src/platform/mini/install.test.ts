/*
 * Fakes a global `wx` that has just `request`, installs the edition over it, then reads what
 * WebClient passed to the platform and answers each call by hand.
 */
import { expect, test, vi } from 'vitest'
import { WebClient } from '@/framework/http'
import { installMiniEdition } from './install'

test('the platform gets address and parameters apart, and what it has read of an answer becomes text again', () => {
  const request = vi.fn()
  vi.stubGlobal('wx', { request })
  installMiniEdition()
  const texts: string[] = []
  WebClient.get('http://host/list?v=1', { name: 'a & b' }, ({ text }) => texts.push(text))
  WebClient.post('http://host/', { v: 1 }, { name: 'a & b' }, ({ text }) => texts.push(text))
  // The callbacks and `dataType` are taken off, so that `toEqual` compares only what travels.
  const [get, post] = request.mock.calls.map(([{ success, fail, dataType, ...call }]) => call)
  const data = { name: 'a & b' }
  expect(get).toEqual({ url: 'http://host/list?v=1', method: 'GET', data })
  const header = { 'content-type': 'application/x-www-form-urlencoded' }
  expect(post).toEqual({ url: 'http://host/?&v=1', method: 'POST', data, header })
  // `texts.length` doubles as the index of the next request to answer: 0 for the GET, then 1.
  for (const answer of [{ ok: 1 }, 'fine'])
    request.mock.calls[texts.length]![0].success({ statusCode: 200, data: answer })
  expect(texts).toEqual(['{"ok":1}', 'fine'])
})
