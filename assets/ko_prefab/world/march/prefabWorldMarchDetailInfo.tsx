/*
 * Builds the card for one chosen march, with its head, name, target, time and loot, and a line of
 * buttons for what can be done with it. Behind the card lies an area that fills the screen and
 * closes the panel when tapped. WorldMarchDetailInfoComponent fills the texts through refs and
 * decides which buttons appear, since all four start inactive.
 */
import { Body, Box, Column, FILL, Head, Line, Name, Picture, TextButton, Value } from '#/assets/kit'
import { BlockInput, Button, Label, Node, on, prefab, RichText, ref, Sprite } from '@/engine'
import { WorldMarchDetailInfoComponent } from '@/features/world/marches/panels/WorldMarchDetailInfoComponent'

const CARD = { width: 500, height: 232 }
/**
 * The spread comes first where it is used, so a size or height written after it adds to these
 * values. as const keeps align as the literal 'left' and not just a string.
 */
const WORDS = { width: 340, align: 'left' } as const

/** A card below the middle of the screen, where the camera holds the army. */
export default prefab(() => {
  // target is a RichText where the other texts are plain labels, and its Body is set to rich to
  // match; the two have to change together. The loot label starts hidden.
  const [head, name, target, time, loot] = [ref(Sprite), ref(Label), ref(RichText), ref(Label), ref(Label)]
  // These refs hold nodes and not buttons, so switching one off removes the button with its face
  // and caption. They stand in a Line, which takes care of the spacing, and no button has a fixed
  // place of its own.
  const [speedUp, recall, fight, close] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The outside area reaches 200 past the top and bottom of the panel. BlockInput on the card
  // stops taps there from falling through to it; without it, a touch on an empty part of the card
  // would close the panel.
  return (
    <Box name="prefabWorldMarchDetailInfo" {...FILL}>
      <WorldMarchDetailInfoComponent
        iconSprite={head}
        nameLabel={name}
        targetLabel={target}
        remainingTime={time}
        labAirDropCount={loot}
        btnSpeedUpNode={speedUp}
        btnRecall={recall}
        btnFight={fight}
        btnClose={close}
      />
      <Box name="outside" {...FILL} top={-200} bottom={-200}>
        <Button clickEvents={[on(WorldMarchDetailInfoComponent, 'close')]} />
      </Box>
      <Picture name="card" of="kit/row" {...CARD} y={-260}>
        <BlockInput />
        <Head of="headpic/captain" pictureRef={head} x={-180} y={46} />
        <Column gap={2} x={-118} y={46}>
          <Name name="name" ref={name} {...WORDS} size={28} height={44}>
            <Button clickEvents={[on(WorldMarchDetailInfoComponent, 'onClickName')]} />
          </Name>
          <Body name="target" ref={target} {...WORDS} rich={true} height={44}>
            <Button clickEvents={[on(WorldMarchDetailInfoComponent, 'onClickTarget')]} />
          </Body>
          <Value name="time" ref={time} {...WORDS} size={22} />
        </Column>
        <Value name="loot" ref={loot} {...WORDS} size={22} x={-118} y={12} active={false} />
        <Line gap={20} y={-62}>
          <TextButton
            ref={recall}
            text="101155"
            color="red"
            active={false}
            onClick={on(WorldMarchDetailInfoComponent, 'onBtnClickRecall')}
          />
          <TextButton
            ref={close}
            text="101154"
            color="blue"
            active={false}
            onClick={on(WorldMarchDetailInfoComponent, 'close')}
          />
          <TextButton
            ref={speedUp}
            text="102211"
            active={false}
            onClick={on(WorldMarchDetailInfoComponent, 'onBtnClickSpeedUp')}
          />
          <TextButton
            ref={fight}
            text="deploy_014"
            color="red"
            active={false}
            onClick={on(WorldMarchDetailInfoComponent, 'onFightClick')}
          />
        </Line>
      </Picture>
    </Box>
  )
})
