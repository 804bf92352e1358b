/*
 * Builds the panel shown for something newly unlocked: a title, a picture or a merge scene, a name
 * with a level, up to two rows of gains, a text and a button. UnLockPanelComponent receives refs
 * to all of these. The picture and the merge scene share one place, as do the two buttons, so the
 * component has to choose between them.
 */
import { Box, Column, Line, Picture, Row, Snug, TextButton, Title } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Preview } from '#/assets/kit/hud'
import { Label, Node, on, prefab, QuickTaps, type Ref, ref, Sprite } from '@/engine'
import { GainRow } from '@/features/home/newLevel/GainRow'
import { UnLockPanelComponent } from '@/features/home/newLevel/UnLockPanelComponent'
import { EffectTitlePrefab } from '@/ui/effects'

/** Three houses become a better one. */
const MERGED = ['building_house_1', 'building_house_1', 'building_house_1'] as const

/**
 * Draws one row with a text, a value and a rise, all of them blank until GainRow sets them. The
 * caller makes the ref so that the panel can reach the row. The columns take 210 + 90 + 90 and two
 * gaps of 16, in all 422 of the row's 440.
 */
function Gained({ gain }: { gain: Ref<GainRow> }) {
  const [text, value, up] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Row width={440} height={72}>
      <GainRow ref={gain} text={text} value={value} up={up} />
      <Line gap={16} y={3}>
        <Snug ref={text} size={24} color="name" outline={0} width={210} />
        <Snug ref={value} size={26} color="plain" outline={0} width={90} />
        <Snug ref={up} size={26} color="good" outline={0} width={90} />
      </Line>
    </Row>
  )
}

export default prefab(() => {
  // icon and merged both stand at y 120 and neither is hidden here, so showing one means hiding
  // the other.
  const [title, icon, merged] = [ref(EffectTitlePrefab), ref(Sprite), ref(Node)]
  // take is a Label ref set on the claim button itself, so it gives access to the caption. That is
  // why the button sits in a Box of its own, whose ref serves to show or hide it.
  const [name, level, words, take] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // Both boxes stand at y -330 with buttons of equal text and width, so they look alike but act
  // differently: claim calls unlockArmyBtnClick, while close calls CloseUI and alone carries
  // QuickTaps.
  const [claim, close] = [ref(Node), ref(Node)]
  // The same array is passed to the component and mapped to the rows, so an index means the same
  // row in both. With two refs there is no room for a third gain.
  const gains = [ref(GainRow), ref(GainRow)]
  return (
    <Feast name="prefabUnLockPanel" title={title}>
      <UnLockPanelComponent
        title={title}
        icon={icon}
        unlockMergeSprite={merged}
        nameLabel={name}
        levelLabel={level}
        gains={gains}
        bottomDescLabel={words}
        armyShareBtnNode={claim}
        armyShareBtnLabel={take}
        closeNode={close}
      />
      <Preview ref={icon} size={230} y={120} />
      <Line ref={merged} name="merged" gap={2} y={120}>
        {MERGED.map(house => (
          <Picture of={`image/building/${house}`} size={110} />
        ))}
        <Picture of="next" size={56} />
        <Picture of="image/building/building_house_3" size={170} />
      </Line>
      <Line gap={8} y={-44}>
        <Snug ref={name} size={36} width={380} />
        <Snug ref={level} size={28} width={120} />
      </Line>
      <Column gap={8} y={-166} width={440}>
        {gains.map(gain => (
          <Gained gain={gain} />
        ))}
        <Title ref={words} size={26} width={560} />
      </Column>
      <Box ref={claim} name="armyShareBtnNode" y={-330}>
        <TextButton
          ref={take}
          text="100098"
          size="l"
          width={300}
          onClick={on(UnLockPanelComponent, 'unlockArmyBtnClick')}
        />
      </Box>
      <Box ref={close} name="closeNode" y={-330}>
        <QuickTaps chain="news" />
        <TextButton text="100098" size="l" width={300} onClick={on(UnLockPanelComponent, 'CloseUI')} />
      </Box>
    </Feast>
  )
})
