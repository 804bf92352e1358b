/*
 * Builds the battle result dialog: a ribbon title, a panel of rewards, a panel of losses, and
 * buttons to go back or play the battle again. WorldMapBattleResultComponent gets the two empty
 * rows together with a prefab for each, `resitem` for rewards and `loss` for losses, and it
 * handles both buttons.
 */
import { Box, Dialog, Inset, Line, Name, Quiet, Ribbon, TextButton, Title } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import resitem from '#/assets/ko_prefab/item/resitem'
import { Label, Node, on, prefab, ref } from '@/engine'
import { WorldMapBattleResultComponent } from '@/features/world/popups/WorldMapBattleResultComponent'

/**
 * No refs lead into this prefab, so the names `icon` and `deadNum` are what identify its parts;
 * check the script before renaming either.
 */
const loss = prefab(() => (
  <Box name="loss" width={90} height={90}>
    <Preview name="icon" size={72} y={8} />
    <Title name="deadNum" size={22} width={90} y={-32} />
  </Box>
))

export default prefab(() => {
  // Each panel holds a row and a "nothing here" note in the same spot. Neither note starts hidden,
  // so which of the two is seen is up to the script.
  const [title, rewards, losses, noReward, noLoss] = [ref(Label), ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="WorldUIBattleResult" title="102689" height={680}>
      <WorldMapBattleResultComponent
        LabTitle={title}
        resparent={rewards}
        resitem={resitem}
        armyDeadNode={losses}
        deadItem={loss}
        noRewrdNode={noReward}
        noArmyDeadNode={noLoss}
      />
      <Ribbon textRef={title} brass={true} width={300} y={246} />
      <Name text="102343" y={176} />
      <Inset width={500} height={120} y={92}>
        <Line ref={rewards} />
        <Quiet ref={noReward} text="102690" />
      </Inset>
      <Name text="102691" y={0} />
      <Inset width={500} height={120} y={-84}>
        <Line ref={losses} />
        <Quiet ref={noLoss} text="102693" />
      </Inset>
      <TextButton
        name="back"
        text="102003"
        color="blue"
        width={230}
        x={-126}
        bottom={36}
        onClick={on(WorldMapBattleResultComponent, 'onBtnClickReturn')}
      />
      <TextButton
        name="playback"
        text="102692"
        width={230}
        x={126}
        bottom={36}
        onClick={on(WorldMapBattleResultComponent, 'onBtnClickPlayback')}
      />
    </Dialog>
  )
})
