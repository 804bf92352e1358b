/*
 * Asks the player to confirm a restart and shows the server and uid. RestartGame receives both
 * labels and the instructions node, and handles both buttons.
 */
import { Body, Dialog, Inset, Line, Snug, TextButton } from '#/assets/kit'
import { RestartGame } from '@/boot/reset/RestartGame'
import { Label, Node, on, prefab, ref } from '@/engine'

export default prefab(() => {
  // Both labels begin with the same text, 102172, until something writes to them. Their row is
  // tight: widths of 220, 80 and 120 and three gaps of 10 leave 40 of the inset's 490 for "uid:".
  const [server, uid] = [ref(Label), ref(Label)]
  const instructions = ref(Node)
  return (
    <Dialog name="RestartGame" title="102168" width={580} fit={true}>
      <RestartGame serverLabel={server} uidLabel={uid} wxTipNode={instructions} />
      <Body ref={instructions} text="102169" size={26} width={470} />
      <Inset width={490} height={70}>
        <Line gap={10} height={30}>
          <Snug text="102171" color="quiet" size={21} width={220} />
          <Snug ref={server} text="102172" color="plain" size={22} width={80} />
          <Snug text="uid:" color="quiet" size={21} />
          <Snug ref={uid} text="102172" color="plain" size={22} width={120} />
        </Line>
      </Inset>
      <Line gap={18} height={62}>
        <TextButton text="102085" color="blue" width={230} onClick={on(RestartGame, 'GetTalk')} />
        <TextButton text="102170" width={230} onClick={on(RestartGame, 'OnSureClick')} />
      </Line>
    </Dialog>
  )
})
