/*
 * Offers a column of languages and a button that confirms the choice. Ticking an option calls
 * `toggleContainerClick`, while `choseLanguageClick` runs on the button.
 */
import { Column, Dialog, Option, TextButton } from '#/assets/kit'
import { Node, on, prefab, ref, ToggleGroup } from '@/engine'
import { ChooseLanguagePanel } from '@/features/profile/edits/ChooseLanguagePanel'

export default prefab(() => {
  // `option` is an inactive pattern outside the column, which holds no options until the component
  // adds them.
  const [options, option] = [ref(Node), ref(Node)]
  return (
    <Dialog name="ChooseLanguagePanel" title="102768" icon="globe" width={520} fit={true}>
      <ChooseLanguagePanel toggleContainer={options} toggleNode={option} />
      <Column name="languages" ref={options} gap={12} width={400}>
        <ToggleGroup checkEvents={[on(ChooseLanguagePanel, 'toggleContainerClick')]} />
      </Column>
      <TextButton
        name="sure"
        text="102252"
        size="l"
        onClick={on(ChooseLanguagePanel, 'choseLanguageClick')}
      />
      <Option ref={option} width={400} active={false} />
    </Dialog>
  )
})
