/*
 * Builds the popup for a world boss: picture, name, time left, description, health bar, attack
 * count and the buttons for rewards and attack. One `parts` object holds the refs under the names
 * WorldBossDetailPanel expects, so it can be spread into the script and picked from in the layout.
 * The script also handles the clicks, and the button for buying attacks starts hidden.
 */
import {
  Body,
  Box,
  Inset,
  Line,
  Name,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  SignButton,
  Snug,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import { TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { Button, Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { WorldBossDetailPanel } from '@/features/worldBoss/popup/WorldBossDetailPanel'

/**
 * Used for both popup and card, so the two stay the same height.
 */
const HEIGHT = 430

export default prefab(() => {
  // The type given to ref decides what the script receives: attackBtn is the Button itself, while
  // buyAttackNumBtn is just the node. viewRwdBtn covers more than a button, since it is the box
  // around the heading, the note and the rewards button. powerLabel is the price text on the
  // attack button.
  const parts = {
    closeNode: ref(Node),
    iconSpr: ref(Sprite),
    nameLabel: ref(Label),
    descLabel: ref(Label),
    leftTimeLabel: ref(Label),
    progressHpLabel: ref(Label),
    process: ref(ProgressBar),
    powerLabel: ref(Label),
    attackNumLabel: ref(Label),
    cdLabel: ref(Label),
    buyAttackNumBtn: ref(Node),
    viewRwdBtn: ref(Node),
    attackBtn: ref(Button),
  }
  // The attack count and the cooldown share the line at y -90, so just one of them should have
  // text at a time. The cooldown is 420 wide and reaches 210 to the right, past the buy sign at
  // 192, while the count stops at 160 and leaves room for it. The bottom buttons fit side by side:
  // rewards ends at -16 and attack begins at -4.
  return (
    <TilePopup
      name="WorldBossDetailPanel"
      popup={<WorldBossDetailPanel {...parts} />}
      closeRef={parts.closeNode}
      height={HEIGHT}
    >
      <TileCard height={HEIGHT}>
        <Inset width={150} height={150} x={-143} y={118}>
          <Picture ref={parts.iconSpr} name="icon" width={138} height={138} />
        </Inset>
        <Quiet text="102529" size={17} width={150} x={-52} y={182} align="left" />
        <Name ref={parts.nameLabel} size={29} width={270} x={-52} y={154} align="left" />
        <Picture of="clock" size={44} x={-32} y={90} />
        <Quiet text="102531" size={19} width={210} x={0} y={103} align="left" />
        <Line anchorX={0} x={0} y={78} gap={6}>
          <Snug ref={parts.leftTimeLabel} name="time" color="plain" size={24} width={110} />
          <Snug text="102532" color="quiet" size={19} width={136} />
        </Line>
        <Body ref={parts.descLabel} size={20} smallest={16} width={432} height={54} y={12} />
        <Picture of="heart" size={40} x={-198} y={-33} />
        <Quiet text="102530" size={19} width={84} x={-172} y={-33} align="left" />
        <Progress
          ref={parts.process}
          textRef={parts.progressHpLabel}
          color="red"
          onPaper={true}
          width={300}
          x={67}
          y={-33}
        />
        <Value ref={parts.attackNumLabel} name="attacks" size={22} width={320} y={-90} />
        <SignButton
          sign="add"
          name="buyAttack"
          ref={parts.buyAttackNumBtn}
          active={false}
          x={192}
          y={-88}
          onClick={on(WorldBossDetailPanel, 'onClickBuyAttackNum')}
        />
        <Value ref={parts.cdLabel} name="cooldown" size={22} width={420} y={-90} />
        {/* None of it is true of an alliance's boss. */}
        <Box ref={parts.viewRwdBtn}>
          <Title text="102528" size={19} width={140} x={-143} y={58} />
          <Quiet text="102533" size={17} width={350} y={-64} />
          <TextButton
            name="rewards"
            text="102534"
            color="blue"
            size="l"
            width={200}
            x={-116}
            y={-156}
            onClick={on(WorldBossDetailPanel, 'onClickViewRwdBtn')}
          />
        </Box>
        <PriceButton
          name="attack"
          ref={parts.attackBtn}
          text="102535"
          color="red"
          icon="bolt"
          priceRef={parts.powerLabel}
          width={220}
          x={106}
          y={-156}
          onClick={on(WorldBossDetailPanel, 'onClickAttackBtn')}
        />
        <TileTools onShare={on(WorldBossDetailPanel, 'chatLinkShareClick')} />
      </TileCard>
    </TilePopup>
  )
})
