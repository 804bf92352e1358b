import {
  Body,
  Inset,
  Name,
  Picture,
  PriceButton,
  Progress,
  SignButton,
  TextButton,
  Value,
} from '#/assets/kit'
import { Fact, TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { Button, Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { WorldBossDetailPanel } from '@/features/worldBoss/popup/WorldBossDetailPanel'

const HEIGHT = 430

export default prefab(() => {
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
        <Name ref={parts.nameLabel} size={29} width={270} x={-52} y={156} align="left" />
        <Picture of="clock" size={44} x={-32} y={90} />
        <Fact text="102531" valueRef={parts.leftTimeLabel} x={0} y={90} width={210} />
        <Body ref={parts.descLabel} size={20} smallest={16} width={432} height={54} y={10} />
        <Picture of="heart" size={40} x={-198} y={-42} />
        <Progress
          ref={parts.process}
          textRef={parts.progressHpLabel}
          color="red"
          onPaper={true}
          width={390}
          x={22}
          y={-42}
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
        <TextButton
          name="rewards"
          ref={parts.viewRwdBtn}
          text="102534"
          color="blue"
          size="l"
          width={200}
          x={-116}
          y={-156}
          onClick={on(WorldBossDetailPanel, 'onClickViewRwdBtn')}
        />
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
