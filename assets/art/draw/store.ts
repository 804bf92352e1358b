import { randomUUID } from 'node:crypto'
import { rename, writeFile } from 'node:fs/promises'

/** Writes a file in one go: whoever reads it meanwhile, as a second run may, finds the whole old or the whole new one. */
export async function store(file: string, content: string | Buffer) {
  const draft = `${file}.${randomUUID()}`
  await writeFile(draft, content)
  await rename(draft, file)
}
