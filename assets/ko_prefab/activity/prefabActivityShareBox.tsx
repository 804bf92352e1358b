/*
 * Lays out a page where the player opens a box for free, with keys or with gold, and can share.
 * The component receives refs to the parts that change, plus the closed and open pictures for
 * three grades. Presses on the three open buttons and the share button go back to it by method
 * name. At the start the closed box and the free button show, while the open box and the paid
 * buttons are inactive.
 */
import { Body, Box, FILL, Inset, Line, Picture, PriceButton, Quiet, TextButton, Value } from '#/assets/kit'
import { Banner, BELOW, Glow, Page, WIDTH } from '#/assets/kit/activities'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, picture, prefab, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityShareBox } from '@/features/activities/sharing/ActivityShareBox'

/**
 * Drives the stars and both sets of box pictures, so the three arrays have the same length and
 * order; index 0 is grade 1.
 */
const GRADES = [1, 2, 3]

export default prefab(() => {
  // Spread whole into ActivityShareBox, so each key is a prop name there. The same refs are placed
  // one by one on the elements below.
  const ui = {
    banner: ref(ActivityBanner),
    boxIcon: ref(Sprite),
    boxOpenIcon: ref(Sprite),
    keyBtn: ref(Button),
    diamondBtn: ref(Button),
    freeBtn: ref(Button),
    notFreeBtnNode: ref(Node),
    keyNumLabel: ref(Label),
    myKeyNum: ref(Label),
    diamondNumLabel: ref(Label),
    desc: ref(Label),
    descNewPeople: ref(Label),
    stars: GRADES.map(() => ref(Node)),
    LayOut: ref(Node),
  }
  // Common layout of the two notes at the bottom. They sit at 76 and 18, so boxes of 54 leave 4
  // between them, and the upper one ends at 130, under the panel that stops at 140. The const
  // assertion keeps align as the literal 'left' instead of a plain string.
  const note = { size: 20, smallest: 15, width: 328, height: 54, x: -WIDTH / 2 + 6, align: 'left' } as const
  // Each star ref is on the lit picture inside an unlit one, so hiding it still leaves the empty
  // star in place; the three stand at x = -40, 0 and 40. The free button and the paid pair take
  // the same strip at the bottom of the panel, so showing both at once would put them on top of
  // each other.
  return (
    <Page name="prefabActivityShareBox">
      <ActivityShareBox
        {...ui}
        icons={GRADES.map(grade => picture(`sharing/box${grade}`))}
        openIcons={GRADES.map(grade => picture(`sharing/box${grade}_open`))}
        PropItemPrefab={Cell}
      />
      <Banner ref={ui.banner} text="118757" />
      <Inset width={WIDTH} top={BELOW.banner} bottom={140}>
        <Quiet text="102519" size={19} width={380} left={18} top={16} align="left" />
        <Picture of="key" size={44} right={78} top={8} />
        <Value ref={ui.myKeyNum} name="keys" size={30} width={60} right={12} top={12} align="left" />
        <Box {...FILL} top={30} bottom={104}>
          <Glow width={250} y={46} />
          <Picture ref={ui.boxIcon} name="closedBox" width={190} height={190} y={52} />
          <Picture ref={ui.boxOpenIcon} name="openedBox" width={190} height={190} y={52} active={false} />
          {ui.stars.map((star, i) => (
            <Picture of="kit/star_small_off" size={40} x={(i - 1) * 40} y={-44}>
              <Picture ref={star} of="kit/star_small" size={40} />
            </Picture>
          ))}
          <Line ref={ui.LayOut} name="rewards" y={-108} scale={0.74} />
        </Box>
        <TextButton
          name="free"
          ref={ui.freeBtn}
          text="share_box_free"
          size="l"
          width={320}
          bottom={14}
          onClick={on(ActivityShareBox, 'onFreeOpenClick')}
        />
        <Line ref={ui.notFreeBtnNode} bottom={12} height={88} gap={16} active={false}>
          <PriceButton
            name="withKeys"
            ref={ui.keyBtn}
            text="102516"
            icon="key"
            priceRef={ui.keyNumLabel}
            width={240}
            onClick={on(ActivityShareBox, 'onKeyOpenClick')}
          />
          <PriceButton
            name="withGold"
            ref={ui.diamondBtn}
            text="102517"
            icon="gold"
            priceRef={ui.diamondNumLabel}
            width={240}
            onClick={on(ActivityShareBox, 'onDiamondOpenClick')}
          />
        </Line>
      </Inset>
      <Body ref={ui.desc} {...note} bottom={76} />
      <Body ref={ui.descNewPeople} {...note} bottom={18} />
      <TextButton
        name="share"
        text="102375"
        color="blue"
        width={196}
        x={178}
        bottom={38}
        onClick={on(ActivityShareBox, 'onShareClick')}
      />
    </Page>
  )
})
