/*
 * Builds the throne event's sheet: a heading, the throne's picture, a state label beside a timer,
 * a box about the king, three actions and a button to go there. ActivityThroneComponent gets the
 * refs for what changes and handles the four clicks. The box holds two layers: a help text, and
 * over it a gold row with the king's head and name. The row is 500 by 120 and the text 480 by 110,
 * so the text is seen only while the row is inactive.
 */
import {
  Body,
  Box,
  FILL,
  Line,
  Name,
  Paper,
  Picture,
  Ribbon,
  Spread,
  TextButton,
  Timer,
  Value,
} from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { TileAction } from '#/assets/kit/tilePopup'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ActivityThroneComponent } from '@/features/throne/war/ActivityThroneComponent'
import { Avatar } from '@/ui/widgets/Avatar'

/** Fills its parent, which should be 540 × 760 at least. */
export default prefab(() => {
  // The ref king is the gold row's node, passed on as nodePeace; switching it takes the head,
  // title, name and crown along. The order of names must match the order of refs, as three of them
  // are labels.
  const [state, time, name, head, king] = [ref(Label), ref(Label), ref(Label), ref(Avatar), ref(Node)]
  return (
    <Paper name="prefabActivityThrone" {...FILL}>
      <ActivityThroneComponent
        state={state}
        time={time}
        nodePeace={king}
        playerIcon={head}
        playerName={name}
      />
      <Spread {...FILL} top={12} bottom={12}>
        <Ribbon text="kingdom_001" color="violet" width={400} />
        <Picture of="world/throne" size={260} />
        <Line height={44} gap={20}>
          <Value ref={state} size={28} width={200} align="right" />
          <Timer textRef={time} />
        </Line>
        <Box height={120}>
          <Body text="kingdom_help_002" width={480} height={110} />
          <Picture ref={king} name="nodePeace" of="kit/row_gold" width={500} height={120}>
            <PlayerHead ref={head} left={18} y={3} />
            <Name text="kingdom_title_001" size={29} width={260} left={128} y={21} align="left" />
            <Value ref={name} width={260} left={128} y={-16} align="left" />
            <Picture of="crown" size={84} right={20} y={3} />
          </Picture>
        </Box>
        <Line height={106} gap={24}>
          <TileAction
            name="rank"
            icon="podium"
            text="102289"
            onClick={on(ActivityThroneComponent, 'onRankClick')}
          />
          <TileAction
            name="history"
            icon="order"
            text="kingdom_011"
            onClick={on(ActivityThroneComponent, 'onHistoryClick')}
          />
          <TileAction
            name="rules"
            icon="help"
            text="kingdom_012"
            onClick={on(ActivityThroneComponent, 'onInfoClick')}
          />
        </Line>
        <TextButton
          name="goto"
          text="kingdom_013"
          color="blue"
          size="l"
          width={340}
          onClick={on(ActivityThroneComponent, 'onGotoClick')}
        />
      </Spread>
    </Paper>
  )
})
