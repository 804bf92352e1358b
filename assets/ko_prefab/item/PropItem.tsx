/*
 * Builds the 99 by 99 cell that shows an item, a resource, a unit, a hero or a hero fragment. The
 * pictures for these kinds lie over each other in one layout, and PropItem gets a ref to each, so
 * that it can fill the one it needs. Parts that not each cell needs, such as the count, the
 * selection mark and the name, start inactive. A click goes to PropItem.Click_ShowDeatil.
 */
import { Body, Box, CellCount, CellNote, Picture, Selected, Title } from '#/assets/kit'
import { UnitFigure } from '#/assets/kit/unitFigure'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'

/**
 * Shared by the item and resource pictures so that both kinds sit alike; 64 in a cell of 99 leaves
 * 17.5 free on each side.
 */
const PICTURE = { width: 64, height: 64, y: 2, trim: false }

export default prefab(() => {
  const [ground, item, resource, figure] = [ref(Sprite), ref(Sprite), ref(Sprite), ref(Sprite)]
  const [hero, fragment, skill] = [ref(Sprite), ref(Sprite), ref(Sprite)]
  // These are nodes and not labels because each one hides a whole group: while the badge is
  // inactive, the count inside it is hidden too.
  const [frame, caption, badge, names, chosen] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // The name label is 42 high and centred 74 below the middle, so it starts at 53, just clear of
  // the cell's lower edge at 49.5.
  const [effect, count, purpose, name] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const button = ref(KeyButton)
  return (
    <Box name="PropItem" width={99} height={99}>
      <PropItem
        Bg={ground}
        PropIcon={item}
        ResIcon={resource}
        ArmyIcon={figure}
        HeroIcon={hero}
        HeroPatchNode={frame}
        HeroPatchIcon={fragment}
        LabEffect={effect}
        LabEffectBg={caption}
        NumberNode={badge}
        LabNumber={count}
        skillQualityBg={skill}
        skillQualityDes={purpose}
        nameOrDesLayout={names}
        nameOrDesLabel={name}
        choiceBg={chosen}
        propItemButton={button}
      />
      <KeyButton ref={button} clickEvents={[on(PropItem, 'Click_ShowDeatil')]} />
      <Box name="layout" width={99} height={99}>
        <Picture name="Bg" ref={ground} of="image/mainui_old/bg_icon" />
        <Picture name="PropIcon" ref={item} {...PICTURE} />
        <Picture name="ResIcon" ref={resource} {...PICTURE} />
        {/* Low enough to show its guns or roof beneath its level. */}
        <UnitFigure sprite={figure} size={72} y={-7} />
        <Picture name="HeroIcon" ref={hero} width={86} height={86} y={3} />
        <Node name="HeroPatchNode" ref={frame} active={false}>
          <Picture name="patch" width={99} height={99} />
          <Picture name="HeroPatchIcon" ref={fragment} width={50} height={50} y={-3} />
        </Node>
        <CellNote name="LabEffectBg" ref={caption} textRef={effect} left={-2} top={1} width={96} />
        <Box name="NumberNode" ref={badge} active={false}>
          <CellCount ref={count} />
        </Box>
        <Picture name="skillQualityBg" ref={skill} active={false} width={76} height={28} y={36}>
          <Title ref={purpose} size={15} width={70} y={1} />
        </Picture>
        <Selected ref={chosen} active={false} />
      </Box>
      <Box name="nameOrDesLayout" ref={names} active={false} y={-74}>
        <Body ref={name} size={18} smallest={12} width={124} height={42} color="name" />
      </Box>
    </Box>
  )
})
