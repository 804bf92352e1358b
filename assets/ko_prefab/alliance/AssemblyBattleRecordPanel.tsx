/*
 * Lists past rally battles, one row per record, with our side on the left, the enemy on the right
 * and the result and time between them. AssemblyBattleRecordPanel holds the list; each row has an
 * AssemblyBattleRecordItem that reaches its two halves through BattleRecordSide. Both halves come
 * from the same Side function, mirrored by a sign.
 */
import { Box, type Holding, Name, Picture, Quiet, Value } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { RecordsDialog } from '#/assets/kit/rallies/records'
import { Label, Node, prefab, ref } from '@/engine'
import {
  AssemblyBattleRecordItem,
  BattleRecordSide,
} from '@/features/rallies/records/AssemblyBattleRecordItem'
import { AssemblyBattleRecordPanel } from '@/features/rallies/records/AssemblyBattleRecordPanel'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  const [list, ours, theirs] = [ref(EntryList), ref(BattleRecordSide), ref(BattleRecordSide)]
  // `won` and `lost` occupy the same spot with fixed texts, so the item should have just one of
  // them showing.
  const [won, lost, time] = [ref(Node), ref(Node), ref(Label)]
  return (
    <RecordsDialog
      name="AssemblyBattleRecordPanel"
      title="assembly_recording"
      panel={<AssemblyBattleRecordPanel list={list} />}
      listRef={list}
      headings={[
        ['110054', -170],
        ['assistance_type', 0],
        ['110055', 170],
      ]}
    >
      <Picture name="record" of="kit/row" width={524} height={109}>
        <AssemblyBattleRecordItem ours={ours} theirs={theirs} winNode={won} loseNode={lost} time={time} />
        <Side ref={ours} towards={-1} />
        <Side ref={theirs} towards={1} />
        <Value ref={won} text="112350" color="good" size={25} width={116} y={16} />
        <Value ref={lost} text="112351" color="bad" size={25} width={116} y={16} />
        <Quiet ref={time} size={18} width={116} y={-14} />
      </Picture>
    </RecordsDialog>
  )
})

/** `towards` is -1 for the left side. */
function Side({ towards, ...place }: Holding & { towards: -1 | 1 }): Node {
  // `attack` and `defend` also share one line, as a side has one role in a battle. The caller's
  // ref and position travel through `place` to the outer box, which is how `ours` and `theirs`
  // find the BattleRecordSide on it.
  const [tag, name, head, attack, defend] = [ref(Label), ref(Label), ref(Avatar), ref(Node), ref(Node)]
  // An aligned text starts at its `x` and runs inwards from there. On the left it covers -176 to
  // -62, on the right 62 to 176, which leaves the middle free for the 116 wide result, -58 to 58.
  // Widening these words would push them into it.
  const words = { x: 176 * towards, width: 114, align: towards < 0 ? 'left' : 'right' } as const
  return (
    <Box y={3} {...place}>
      <BattleRecordSide
        playerTagName={tag}
        playerName={name}
        playerIcon={head}
        attackNode={attack}
        defendNode={defend}
      />
      <PlayerHead ref={head} width={70} x={216 * towards} />
      <Quiet ref={tag} size={18} y={29} {...words} />
      <Name ref={name} size={22} smallest={15} height={40} y={2} {...words} />
      <Value ref={attack} text="assembly_attack" size={18} y={-27} {...words} />
      <Value ref={defend} text="112188" size={18} y={-27} {...words} />
    </Box>
  )
}
