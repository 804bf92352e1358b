import type { PackedPicture, PictureManifest } from './pictures'

const MEASURES = ['sheet', 'x', 'y', 'w', 'h', 'ox', 'oy', 'width', 'height', 'scale'] as const
type Columns = Record<(typeof MEASURES)[number], number[]>

/**
 * The manifest as players fetch it. Thousands of pictures are listed in columns, since those shrink by a third more on
 * their way than one object for each.
 */
export interface PictureList {
  /** File names and paths, each after a blank. */
  files: string
  fileWidths: number[]
  fileHeights: number[]
  paths: string
  columns: Columns
  /** By the few paths that have them. */
  edges: Record<string, Pick<PackedPicture, 'slice' | 'reach'>>
}

export function listPictures({ sheets, pictures }: PictureManifest): PictureList {
  const all = Object.values(pictures)
  const columns = MEASURES.map(name => [name, all.map(picture => picture[name])])
  const edged = Object.entries(pictures).filter(([, { slice, reach }]) => slice || reach)
  return {
    files: sheets.map(({ file }) => file).join(' '),
    fileWidths: sheets.map(({ width }) => width),
    fileHeights: sheets.map(({ height }) => height),
    paths: Object.keys(pictures).join(' '),
    columns: Object.fromEntries(columns) as Columns,
    edges: Object.fromEntries(edged.map(([path, { slice, reach }]) => [path, { slice, reach }])),
  }
}

export function manifestFrom(list: PictureList): PictureManifest {
  const files = list.files.split(' ')
  const place = (path: string, i: number): [string, PackedPicture] => {
    const measures = MEASURES.map(name => [name, list.columns[name][i]])
    return [path, { ...Object.fromEntries(measures), ...list.edges[path] }]
  }
  return {
    sheets: files.map((file, i) => ({ file, width: list.fileWidths[i]!, height: list.fileHeights[i]! })),
    pictures: Object.fromEntries(list.paths.split(' ').map(place)),
  }
}
