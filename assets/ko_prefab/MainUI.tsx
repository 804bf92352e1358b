import { Box, FILL, Toast } from '#/assets/kit'
import { bound, FootBar, SideColumns, TopBar } from '#/assets/kit/hud'
import { prefab } from '@/engine'
import { MainUI } from '@/features/hud/main/MainUI'

export default prefab(() => {
  const ui = bound()
  return (
    <Box name="MainUI" {...FILL}>
      <MainUI {...ui} />
      <Box name="ChatNode" ref={ui.ChatNode} bottom={112} left={0} />
      <Box name="QuestNode" ref={ui.QuestNode} bottom={134} left={16} width={332} height={92} />
      <SideColumns ui={ui} />
      <FootBar ui={ui} />
      <Box name="UIAlert" ref={ui.UIAlert} top={132} height={56} active={false}>
        <Toast icon="missile" color="red" text="main_attack" />
      </Box>
      <TopBar ui={ui} />
    </Box>
  )
})
