/*
 * Builds the wardrobe page for march skins. The same March element serves as large preview and as
 * small thumbnail, differing in scale and in the offset key.
 */
import { Box } from '#/assets/kit'
import { WardrobePage } from '#/assets/kit/looks/page'
import { Node, prefab, ref } from '@/engine'
import { marchSkins } from '@/features/looks/model/wardrobes'
import { MarchPicture } from '@/features/looks/pictures/LookPicture'

/**
 * MarchPicture receives the empty icon box as its holder, so the picture has a node of its own
 * inside the scaled box.
 */
function March({ scale, offset }: { scale: number; offset: MarchPicture['offset'] }): Node {
  const holder = ref(Node)
  return (
    <Box name="march" scale={scale}>
      <MarchPicture holder={holder} offset={offset} />
      <Box name="icon" ref={holder} />
    </Box>
  )
}

export default prefab(() => (
  <WardrobePage
    name="armyLineSkinNode"
    wardrobe={marchSkins}
    preview={<March scale={1.3} offset="ui_main_offset" />}
    thumbnail={<March scale={0.54} offset="ui_cell_offset" />}
  />
))
