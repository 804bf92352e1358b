import { Banner, BELOW, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Below, RulesKey } from '#/assets/kit/events/parts'
import { Body, Box, Checkbox, Chip, CloseButton, Column, Dialog, FILL, IconButton, Inset, Line, List, LongList, Name, Picture, PlayerLevel, PriceButton, Quiet, RedPoint, Ribbon, Row, SignButton, Snug, TextButton, Title, Value, Veil } from '#/assets/kit'
import { Animation, AnimationClip, backOut, Button, Label, Node, on, ParticleSystem, prefab, type Ref, ref, Sprite, Toggle } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { EntryList } from '@/ui/lists'
import { PropItem } from '@/ui/items'
import { BaseUI } from '@/ui'
import { Thing } from '#/assets/kit/things'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Avatar } from '@/ui/widgets/Avatar'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Ring } from '#/assets/kit/events/ring'
import { PrefabActivityRefugeePop } from '@/features/events/wheel/PrefabActivityRefugeePop'
import { PrizeRing } from '@/features/events/wheel/PrizeRing'

export default prefab(() => {
  const [ring, start, stop] = [ref(PrizeRing), ref(Node), ref(Node)]
  const button = { size: 'l', width: 280, bottom: 20 } as const
  return (
    <Dialog name="PrefabActivityRefugeePop" title="item_name1700040" icon="capsule" color="violet" width={610} height={646}>
      <PrefabActivityRefugeePop ring={ring} startBtnNode={start} stopBtnNode={stop} />
      <Ring ref={ring} slowsDown={true} top={20} />
      <TextButton name="start" ref={start} text="Refugee_009" {...button} onClick={on(PrefabActivityRefugeePop, 'oneClick')} />
      <TextButton name="stop" ref={stop} text="Refugee_010" color="red" {...button} onClick={on(PrefabActivityRefugeePop, 'onStopClick')} />
    </Dialog>
  )
})
