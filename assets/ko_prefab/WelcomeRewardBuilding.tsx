/*
 * Shows the welcome ship with a gift pulsing above it. The button belongs to the outer box, next
 * to WelcomeRewardBuildingComponent, and its press calls showWelcomeReward on that component.
 */
import { Box, Picture, Title } from '#/assets/kit'
import { pulse } from '#/assets/motion/clips'
import { Animation, Button, on, prefab } from '@/engine'
import { WelcomeRewardBuildingComponent } from '@/features/share/welcome/WelcomeRewardBuildingComponent'

export default prefab(() => (
  <Box name="WelcomeRewardBuilding" width={340} height={280}>
    <WelcomeRewardBuildingComponent />
    <Button clickEvents={[on(WelcomeRewardBuildingComponent, 'showWelcomeReward')]} />
    <Picture of="home/welcome_ship" />
    <Picture of="gift" size={84} y={130}>
      <Animation defaultClip={pulse('gift')} playOnLoad={true} />
    </Picture>
    <Title text="105711" size={34} width={340} y={-110} />
  </Box>
))
