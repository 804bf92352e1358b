/*
 * Builds the reward popup: rays and a pulsing glow behind a column with a title slot, a grid for
 * reward cells and three alternative footers. RewardComponent receives the slots as refs, together
 * with the prefabs that fill them, and the buttons call back into it by method name. The ordinary
 * footer starts active, while the other two footers and the close button start hidden.
 */
import { Box, ClaimButton, CloseButton, Column, FILL, Line, Picture, TextButton, Veil } from '#/assets/kit'
import ArmyItem from '#/assets/ko_prefab/item/ArmyItem'
import Banner from '#/assets/ko_prefab/item/EffectTitlePrefab_Short'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { pulse, turn } from '#/assets/motion/clips'
import { Animation, Layout, LayoutType, Node, on, prefab, QuickTaps, ref } from '@/engine'
import { StackedWindow } from '@/ui/frame/StackedWindow'
import { RewardComponent } from '@/ui/rewards/RewardComponent'

export default prefab(() => {
  // The cells box holds nothing but a grid Layout and the title box is empty, so both stay blank
  // until they are filled from the prefabs passed beside them. The grid fits its height to its
  // cells.
  const [cells, title, close] = [ref(Node), ref(Node), ref(Node)]
  // ordinary, box and again are siblings in the column, all 78 high, so exchanging one for another
  // keeps the footer's height. share and video lie inside again and are handed over separately, so
  // either can be toggled while the other stays.
  const [ordinary, box, again, share, video] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // These two go to StackedWindow instead of RewardComponent. Anything that must appear and
  // disappear with the popup's content belongs inside shown, as the veil is a sibling of it.
  const [veil, shown] = [ref(Node), ref(Node)]
  return (
    <Box {...FILL} name="prefabRewardPanel">
      <RewardComponent
        containerNode={cells}
        PropItemPrefab={PropItem}
        titleNode={title}
        titlePrefab={Banner}
        commenNode={ordinary}
        canUseNode={box}
        sevenDayNode={again}
        sevenDayBtnNode={share}
        videoBtn={video}
        closeBtnNode={close}
        ArmyItem={ArmyItem}
      />
      <StackedWindow isFeast={true} veil={veil} parts={[shown]} />
      <Veil ref={veil} />
      <Box ref={shown} {...FILL}>
        <Picture of="kit/rays" scale={2.8} y={60} opacity={150}>
          <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
        </Picture>
        <Picture of="kit/glow" scale={4} y={60}>
          <Animation defaultClip={pulse('glow')} playOnLoad={true} />
        </Picture>
        <Column gap={34} y={30} width={600}>
          <Box width={600} height={90}>
            <Box ref={title} name="title" />
            <CloseButton ref={close} active={false} right={0} y={60} />
          </Box>
          <Box ref={cells} name="cells">
            <Layout type={LayoutType.Grid} spacingX={14} spacingY={14} centred={true} fitHeight={true} />
          </Box>
          <Box ref={ordinary} name="ordinary" width={300} height={78}>
            <QuickTaps chain="rewards" />
            <ClaimButton size="l" width={300} onClick={on(RewardComponent, 'onCloseClick')} />
          </Box>
          <Line ref={box} name="box" active={false} gap={16} height={78}>
            <TextButton
              text="112179"
              size="l"
              width={250}
              color="blue"
              onClick={on(RewardComponent, 'goToBag')}
            />
            <TextButton text="112180" size="l" width={250} onClick={on(RewardComponent, 'onUseItemClick')} />
          </Line>
          <Line ref={again} name="again" active={false} height={78}>
            <Box ref={share} width={320} height={78}>
              <TextButton
                text="102142"
                icon="share"
                size="l"
                width={320}
                onClick={on(RewardComponent, 'sevenDayRewardClick')}
              />
            </Box>
            <Box ref={video} width={320} height={78}>
              <TextButton
                text="102758"
                icon="video"
                size="l"
                width={320}
                onClick={on(RewardComponent, 'sevenDayVideoRewardClick')}
              />
            </Box>
          </Line>
        </Column>
      </Box>
    </Box>
  )
})
