/*
 * Lays out the popup for an air drop on the map: icon, name and description on top, two reward
 * boxes in the middle, the time and a button below. Refs gathered in one object go both to
 * AirDropPanel and to the elements that fill them. Presses on the button and the share tool call
 * back into AirDropPanel.
 */
import { type AnyRef, Body, Inset, Name, Picture, TextButton, Value } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { AirDropPanel } from '@/features/airDrops/AirDropPanel'
import { PropItem } from '@/ui/items'

/**
 * The popup and the card inside it take the same height, so they stay in step.
 */
const HEIGHT = 440

/**
 * A reward box that starts switched off. The rest props carry ref and x to the Inset, so the ref
 * stands for the whole box, while cell reaches only the item inside. At x -112 and 112 with a
 * width of 210, the two boxes leave 14 between them.
 */
const Share = ({
  caption,
  cell,
  ...place
}: {
  caption: string
  cell: AnyRef
  ref: AnyRef
  x: number
}): Node => (
  <Inset {...place} width={210} height={150} y={-24} active={false}>
    <Value text={caption} size={22} width={190} y={52} />
    <Thing ref={cell} name="reward" width={96} y={-16} />
  </Inset>
)

export default prefab(() => {
  // Spread onto AirDropPanel, so the keys must match its property names. The first entry of
  // rewardCells sits in RewardNode1, the second in RewardNode2.
  const parts = {
    closeNode: ref(Node),
    LabName: ref(Label),
    LabDesc: ref(Label),
    LabTime: ref(Label),
    Icon: ref(Sprite),
    RewardNode1: ref(Node),
    RewardNode2: ref(Node),
    rewardCells: [ref(PropItem), ref(PropItem)],
  }
  return (
    <TilePopup
      name="AirDropPanel"
      popup={<AirDropPanel {...parts} />}
      closeRef={parts.closeNode}
      height={HEIGHT}
    >
      <TileCard height={HEIGHT}>
        <Inset width={130} height={130} x={-152} y={132}>
          <Picture ref={parts.Icon} name="icon" width={116} height={116} />
        </Inset>
        <Name ref={parts.LabName} size={29} width={290} x={-70} y={164} align="left" />
        <Body
          ref={parts.LabDesc}
          size={20}
          smallest={16}
          width={290}
          height={74}
          x={-70}
          y={104}
          align="left"
        />
        <Share ref={parts.RewardNode1} cell={parts.rewardCells[0]!} caption="102537" x={-112} />
        <Share ref={parts.RewardNode2} cell={parts.rewardCells[1]!} caption="102539" x={112} />
        <Value ref={parts.LabTime} name="time" size={24} width={130} x={-172} y={-158} align="left">
          <Picture of="clock" size={36} x={-26} />
        </Value>
        <TextButton
          name="transport"
          text="deploy_015"
          size="l"
          x={96}
          y={-158}
          onClick={on(AirDropPanel, 'onFightClick')}
        />
        <TileTools onShare={on(AirDropPanel, 'onShareClick')} />
      </TileCard>
    </TilePopup>
  )
})
