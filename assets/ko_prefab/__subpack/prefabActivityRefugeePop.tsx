/*
 * Builds a dialog with a prize ring that slows down and two buttons, one to start it and one to
 * stop it. PrefabActivityRefugeePop gets refs to all three and receives both clicks.
 */
import { Dialog, TextButton } from '#/assets/kit'
import { Ring } from '#/assets/kit/eventGames/ring'
import { Node, on, prefab, ref } from '@/engine'
import { PrefabActivityRefugeePop } from '@/features/eventGames/wheel/PrefabActivityRefugeePop'
import { PrizeRing } from '@/features/eventGames/wheel/PrizeRing'

export default prefab(() => {
  const [ring, start, stop] = [ref(PrizeRing), ref(Node), ref(Node)]
  // Start and stop share this place exactly, so the component has to switch between their nodes;
  // with both active, stop would cover start.
  const button = { size: 'l', width: 280, bottom: 20 } as const
  return (
    <Dialog
      name="PrefabActivityRefugeePop"
      title="item_name1700040"
      icon="capsule"
      color="violet"
      width={610}
      height={646}
    >
      <PrefabActivityRefugeePop ring={ring} startBtnNode={start} stopBtnNode={stop} />
      <Ring ref={ring} slowsDown={true} top={20} />
      <TextButton
        name="start"
        ref={start}
        text="Refugee_009"
        {...button}
        onClick={on(PrefabActivityRefugeePop, 'oneClick')}
      />
      <TextButton
        name="stop"
        ref={stop}
        text="Refugee_010"
        color="red"
        {...button}
        onClick={on(PrefabActivityRefugeePop, 'onStopClick')}
      />
    </Dialog>
  )
})
