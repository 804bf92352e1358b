import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Sprite } from '@/engine'
import { UpdateScienceIcon } from '@/features/science'

/** Something that a level opens, as the table of levels writes it: "1;1801;7;title;description". */
export interface Opening {
  type: number
  id: string
  level: number
  title: string
  desc: string
}

export const readOpenings = (text = ''): Opening[] =>
  text
    .split('|')
    .filter(Boolean)
    .map(entry => {
      const [type, id = '', level, title = '', desc = ''] = entry.split(';')
      return { type: Number(type), id, level: Number(level), title, desc }
    })

const PICTURE = { width: 84, height: 80 }

/** Icon painters by preview type: a building, research, an item or one of the popup's own pictures. */
const PAINTERS: Record<number, (id: string, sprite: Sprite) => void> = {
  1: (id, sprite) => GameTools.UpdateBuildingIcon(TABLE.getTableDataById('building', id), sprite),
  2: (id, sprite) => UpdateScienceIcon(TABLE.getTableDataById('science', id), sprite),
  3: (id, sprite) => GameTools.UpdateItemIcon(id, sprite),
  4: (id, sprite) =>
    GameTools.setSpriteFrame(`UI/levelUpPopup/${id}`, sprite, () =>
      sprite.node.setSize(PICTURE.width, PICTURE.height),
    ),
}

/** Other types leave the picture as it is. */
export function showPreview(type: number, id: string, sprite?: Sprite | null): void {
  if (sprite) PAINTERS[type]?.(id, sprite)
}
