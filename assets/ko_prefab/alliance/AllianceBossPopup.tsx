/*
 * Shows an alliance boss with its level, health, time, experience and rewards, and at the foot
 * either the summon and donate controls or a box for a boss that has been summoned.
 * AllianceBossPopup receives refs to the labels, to the nodes that take turns and to the three
 * reward rows, while Link and RewardRow build the repeated pieces. Taps on buttons and links
 * return to the popup by method name.
 */
import {
  Body,
  Box,
  Column,
  Dialog,
  Inset,
  Line,
  Name,
  Picture,
  Progress,
  Snug,
  Text,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import type { AnyRef, Place } from '#/assets/kit/Box'
import type { Handler } from '#/assets/kit/buttons'
import { Fact } from '#/assets/kit/tilePopup'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, ProgressBar, prefab, type Ref, RichText, ref, Sprite } from '@/engine'
import { AllianceBossPopup } from '@/features/territory/boss/AllianceBossPopup'
import { BossRewardRow } from '@/features/territory/boss/BossRewardRow'
import { Fitted } from '@/ui/items/Fitted'

export default prefab(() => {
  // name is the dialog's own title label, passed as titleRef. bar and exp are the fill and the
  // text of one progress bar, so they have to be updated together.
  const [name, level, hp, time, bar, exp] = [
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(ProgressBar),
    ref(Label),
  ]
  // bottom and summoned take up the same area at the foot of the dialog, so they are alternatives:
  // summoned starts inactive, and showing it calls for hiding bottom. free and item share y = -10
  // inside the donate button in the same way, with free inactive at first. The item line shows a
  // fixed 1 beside the icon, and the popup gets no ref to that number.
  const [bottom, free, item, icon, summoned] = [ref(Node), ref(Node), ref(Node), ref(Sprite), ref(Node)]
  // RichText and not Label, because Link creates its text with rich set.
  const [position, rank] = [ref(RichText), ref(RichText)]
  // Passed in order from the top, and inactive until switched on. With three showing, the column
  // is 3 * 96 + 2 * 8 = 304 high, hanging from 296.
  const rows = [0, 1, 2].map(() => ref(BossRewardRow))
  return (
    <Dialog name="AllianceBossPopup" titleRef={name} icon="horn" color="violet" height={900}>
      <AllianceBossPopup
        nameLabel={name}
        levelLabel={level}
        hpLabel={hp}
        timeLabel={time}
        expBar={bar}
        expLabel={exp}
        rewardRows={rows}
        bottomNode={bottom}
        freeNode={free}
        itemNode={item}
        itemIcon={icon}
        summonedNode={summoned}
        positionText={position}
        rankText={rank}
      />
      <Inset width={500} height={210} top={24}>
        <Picture of="image/world_unit/monster_alliance_boss_big" size={190} left={14} />
        <Fact text="territory_boss_hp" valueRef={hp} x={-20} y={62} width={250} />
        <Fact text="territory_boss_time" valueRef={time} x={-20} y={0} width={250} />
        <Link
          name="ranking"
          textRef={rank}
          align="left"
          x={105}
          y={-64}
          onClick={on(AllianceBossPopup, 'onRankClick')}
        />
      </Inset>
      <Value name="level" ref={level} size={28} width={100} left={22} top={245} />
      <Progress
        name="exp"
        ref={bar}
        textRef={exp}
        color="violet"
        onPaper={true}
        width={390}
        right={22}
        top={248}
      />
      <Column anchorY={1} top={296} gap={8}>
        {rows.map(row => (
          <RewardRow ref={row} />
        ))}
      </Column>
      <Box name="bottom" ref={bottom} width={500} height={190} bottom={20}>
        <Body
          text="territory_boss_hint"
          color="quiet"
          size={20}
          smallest={16}
          width={490}
          height={92}
          top={0}
        />
        <TextButton
          name="summon"
          text="territory_summon"
          size="l"
          left={0}
          bottom={0}
          onClick={on(AllianceBossPopup, 'onSetBtnClick')}
        />
        <TextButton
          name="donate"
          size="l"
          right={0}
          bottom={0}
          onClick={on(AllianceBossPopup, 'onDonateBtnClick')}
        >
          <Title text="102564" size={25} width={210} y={19} />
          <Title
            ref={free}
            active={false}
            text="territory_free_today"
            color="news"
            size={21}
            width={210}
            y={-10}
          />
          <Line ref={item} gap={4} y={-10}>
            <Box width={34} height={34}>
              <Box>
                <Fitted size={34} />
                <Box ref={icon}>
                  <Sprite />
                </Box>
              </Box>
            </Box>
            <Snug text={1} size={23} />
          </Line>
        </TextButton>
      </Box>
      <Inset ref={summoned} active={false} width={500} height={170} bottom={28}>
        <Body text="territory_boss_here" width={460} height={70} top={16} />
        <Link name="position" textRef={position} y={-40} onClick={on(AllianceBossPopup, 'onPositionClick')} />
      </Inset>
    </Dialog>
  )
})

/**
 * Adds a text ref and a tap handler to the usual placing props. align is 'left' or left out, which
 * leaves the choice to Text.
 */
interface Linked extends Place {
  textRef: AnyRef
  align?: 'left'
  onClick: Handler
}

/**
 * A line of rich text that can be tapped. The button sits on a box 72 high around text 36 high,
 * giving a larger target than the words. place is spread after the default size, so a caller can
 * override the box, but the text keeps its width of 250.
 */
const Link = ({ textRef, align, onClick, ...place }: Linked): Node => (
  <Box width={250} height={72} {...place}>
    <Button clickEvents={[onClick]} />
    <Text ref={textRef} rich={true} color="link" size={24} left={0} width={250} height={36} align={align} />
  </Box>
)

/**
 * Takes ref as an ordinary prop, renamed row, and puts it on the outer Picture, which is how the
 * popup reaches the BossRewardRow placed inside. The item prefab Cell goes along so that reward
 * cells can be made in the rewards line, which is pinned at its right end, x = 234, and grows
 * leftwards.
 */
function RewardRow({ ref: row }: { ref: Ref<BossRewardRow> }): Node {
  const [title, rewards] = [ref(Label), ref(Node)]
  return (
    <Picture name="reward" ref={row} of="kit/row" width={500} height={96} active={false}>
      <BossRewardRow title={title} rewards={rewards} cell={Cell} />
      <Name name="title" ref={title} size={23} width={250} height={64} left={20} y={3} align="left" />
      <Line name="rewards" ref={rewards} anchorX={1} x={234} y={3} gap={12} scale={0.72} />
    </Picture>
  )
}
