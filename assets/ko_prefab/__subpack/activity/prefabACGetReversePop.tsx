/*
 * Builds the popup that shows the outcome of a card game: a tier caption, three card faces, a line
 * for rewards and a closing hint. The panel component receives all the refs plus the item prefab,
 * while the layout attaches the same refs to nodes.
 */
import { Box, FILL, Line, Title } from '#/assets/kit'
import { Faces, threeFaces } from '#/assets/kit/eventGames/cards'
import { Feast } from '#/assets/kit/feast'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { ActivityReverseRewardPopupPanel } from '@/features/eventGames/cards/ActivityReverseRewardPopupPanel'
import { BaseUI } from '@/ui'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  // Keys double as prop names, since the whole object is spread into the panel. Renaming one means
  // renaming the panel's prop too.
  const parts = {
    title: ref(EffectTitlePrefab),
    rewardLabel: ref(Label),
    faces: threeFaces(),
    rewardsNode: ref(Node),
    rewardContainer: ref(Node),
    descNode: ref(Node),
  }
  // A full-size backdrop button closes the popup through BaseUI, and pressedScale 1 keeps it from
  // shrinking when pressed. The caption and reward line share rewardsNode, so both can be hidden
  // with one switch.
  return (
    <Feast name="ActivityReverseRewardPopupPanel" title={parts.title}>
      <ActivityReverseRewardPopupPanel {...parts} rewardPrefab={Cell} />
      <Box name="backdrop" {...FILL}>
        <Button clickEvents={[on(BaseUI, 'close')]} pressedScale={1} />
      </Box>
      <Title ref={parts.rewardLabel} name="tier" size={44} width={520} color="news" y={236} />
      <Faces faces={parts.faces} size={170} y={110} />
      <Box ref={parts.rewardsNode} y={-90}>
        <Title text="turn_card_desc008" width={480} y={50} />
        <Line ref={parts.rewardContainer} name="rewards" gap={14} y={-40} scale={1.15} />
      </Box>
      <Title ref={parts.descNode} text="turn_card_desc004" size={24} width={520} color="faint" y={-290} />
    </Feast>
  )
})
