/*
 * Shows a reward card with its icon, name and description, and no close button. RewardItemPanel
 * receives two button layouts for the same place: leave or take, and take alone.
 */
import { Body, Box, ClaimButton, Dialog, Line, Name, Picture, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { RewardItemPanel } from '@/features/bag/details/RewardItemPanel'
import { BaseUI } from '@/ui/base'

export default prefab(() => {
  const [icon, name, desc] = [ref(Sprite), ref(Label), ref(Label)]
  const choices = [ref(Node), ref(Node)]
  // A component rather than one shared element, because each layout needs a claim button node of
  // its own. Both call GetReward.
  const Take = () => <ClaimButton width={190} onClick={on(RewardItemPanel, 'GetReward')} />
  return (
    <Dialog name="RewardItemPanel" title="reward_card" width={500} height={480} close={false}>
      <RewardItemPanel icon={icon} nameLabel={name} descLabel={desc} choices={choices} />
      <Picture of="kit/glow" scale={1.6} y={70} />
      <Picture ref={icon} width={130} height={130} y={70} />
      <Name ref={name} size={30} width={420} y={-30} />
      <Body ref={desc} width={410} height={60} y={-78} />
      <Line ref={choices[0]} gap={18} y={-146} height={62}>
        <TextButton text="reward_leave" color="blue" width={190} onClick={on(BaseUI, 'close')} />
        <Take />
      </Line>
      <Box ref={choices[1]} y={-146}>
        <Take />
      </Box>
    </Dialog>
  )
})
