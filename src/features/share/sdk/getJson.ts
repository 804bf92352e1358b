import { readJson } from '@/core/tools/values/readJson'
import { WebClient } from '@/framework/http'
import type { GetRequest } from './hostFunctions'

/** A reply that is not JSON becomes an error record of the HTTP client, and neither callback runs. */
export function getJson({ url, success, fail }: GetRequest): void {
  WebClient.get(url, null, answer => (answer.ok ? success(readJson(answer.text)) : fail()))
}
