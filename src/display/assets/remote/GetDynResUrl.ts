/*
 * Builds the address of a file on the resource host from its name, its type number and the
 * settings of the global service. Data files carry their version twice, in the folder and in the
 * name, while pictures carry the image version in the name only.
 */
import { X } from '@/framework/errors'
import { service } from '@/framework/service'

export const RemoteAssetType = { Image: 0, Table: 1, Locale: 2, ZipTable: 3, ZipLocale: 4 } as const

const DATA_FILES: Record<number, { folder: string; extension: string } | undefined> = {
  [RemoteAssetType.Table]: { folder: 'table', extension: '.txt' },
  [RemoteAssetType.Locale]: { folder: 'locale', extension: '.txt' },
  [RemoteAssetType.ZipTable]: { folder: 'table', extension: '.zip' },
  [RemoteAssetType.ZipLocale]: { folder: 'locale', extension: '.zip' },
}

/** Where the resource host has a file. Any other type than those of data is a picture's. */
export function GetDynResUrl(fileName: string, fileType: number): string {
  const { ResourceUrl, DynResVer, DynImgVer } = service('global')
  const data = DATA_FILES[fileType]
  const path = data
    ? `${DynResVer}/assets/${data.folder}/${fileName}_${DynResVer}${data.extension}`
    : `assets/images/${versioned(fileName, DynImgVer)}`
  const url = `${ResourceUrl}/DynRes/${path}`
  X.log('test.....url')
  X.log(url)
  return url
}

/** "a" is "a_1.0.0.png", and "a.jpg" is "a_1.0.0.jpg". */
function versioned(picture: string, version: string): string {
  // Only ".jpg" is recognised, so "a.png" becomes "a.png_1.0.0.png". The name ends at the first
  // dot: "bg.new.jpg" gives "bg_1.0.0.jpg".
  if (!picture.includes('.jpg')) return `${picture}_${version}.png`
  const [name] = picture.split('.')
  return name ? `${name}_${version}.jpg` : `${picture}_${version}`
}
