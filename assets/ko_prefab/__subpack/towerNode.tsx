/*
 * Builds the looks page with four tabs, each paired by index with a holder. The first two holders
 * contain wardrobe pages, for castles and nameplates; the last two start empty. A tab click passes
 * its index as a string to TowerDetailNode, which also holds the refs to the holders and to the
 * last two tabs.
 */
import { Box, FILL, Picture, type PictureName, Tab, Tabs, Title } from '#/assets/kit'
import { Castle } from '#/assets/kit/looks/detail'
import { WardrobePage } from '#/assets/kit/looks/page'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { castleSkins, nameplates } from '@/features/looks/model/wardrobes'
import { TowerDetailNode } from '@/features/looks/page/TowerDetailNode'
import { CastlePicture, PlatePicture, PlatePreview } from '@/features/looks/pictures/LookPicture'

/**
 * The order matters: the index links tab, holder and built-in page, and tabs 2 and 3 are handed on
 * as armyLineTab and headFrameTab.
 */
const TABS: [name: string, text: string, icon: PictureName][] = [
  ['castles', 'dress_type_skin', 'home'],
  ['plates', 'dress_type_plate', 'scroll'],
  ['marches', 'march_skin_name001', 'flag'],
  ['frames', 'dress_type_headframe', 'camera'],
]
/**
 * One size for thumbnail and preview. At the thumbnail's scale of 0.68 the plate comes to about
 * 156 by 46.
 */
const PLATE = { width: 230, height: 68 }
/** The profile's first page lies above it. */
const TOP = 282

function Plate(): Node {
  const icon = ref(Sprite)
  return (
    <Box name="plate" scale={0.68} y={-6}>
      <PlatePicture icon={icon} />
      <Picture name="icon" ref={icon} {...PLATE} />
    </Box>
  )
}

/**
 * The user name lies in the same box as the plate picture and after it, so that it reads as
 * written on the plate.
 */
function PlateBeforeCastle(): Node {
  const [castle, curIcon, userName] = [ref(CastlePicture), ref(Sprite), ref(Label)]
  return (
    <Box name="plate">
      <PlatePreview castle={castle} curIcon={curIcon} userName={userName} />
      <Castle ref={castle} offset="userui_main_offset" scale={0.6} y={18} />
      <Box y={-74}>
        <Picture name="icon" ref={curIcon} {...PLATE} />
        <Title name="userName" ref={userName} size={24} width={170} />
      </Box>
    </Box>
  )
}

export default prefab(() => {
  const [tabs, holders] = [TABS.map(() => ref(Node)), TABS.map(() => ref(Node))]
  // Matched to holders by position. For i = 2 and i = 3 the lookup gives undefined, and the holder
  // stays without a child.
  const builtIn = [
    <WardrobePage
      name="skinNode"
      wardrobe={castleSkins}
      preview={<Castle offset="userui_main_offset" scale={0.72} />}
      thumbnail={<Castle offset="userui_cell_offset" scale={0.29} />}
    />,
    <WardrobePage
      name="nameNode"
      wardrobe={nameplates}
      preview={<PlateBeforeCastle />}
      thumbnail={<Plate />}
      isNamed={false}
      isTimed={false}
    />,
  ]
  return (
    <Box name="towerNode" {...FILL} top={TOP}>
      <TowerDetailNode holders={holders} armyLineTab={tabs[2]!} headFrameTab={tabs[3]!} />
      <Title text="minimap_001" size={25} top={-2} />
      <Tabs
        {...FILL}
        top={28}
        tabs={TABS.map(([name, text, icon], i) => (
          <Tab
            name={name}
            text={text}
            icon={icon}
            ref={tabs[i]}
            on={i === 0}
            onSelect={on(TowerDetailNode, 'OnTogglePageClick', String(i))}
          />
        ))}
      >
        {holders.map((holder, i) => (
          <Box name="holder" ref={holder} {...FILL} active={i === 0}>
            {builtIn[i]}
          </Box>
        ))}
      </Tabs>
    </Box>
  )
})
