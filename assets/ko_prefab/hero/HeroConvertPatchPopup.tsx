/*
 * Lays out the dialog that turns one kind of item into another: the two items, a block with two
 * presets, a count bar and the convert button. HeroConvertPatchPopup gets all of them and is
 * called when a preset, the count or the button is used.
 */
import { Column, CountBar, Dialog, Option, TextButton } from '#/assets/kit'
import { Becomes } from '#/assets/kit/hero/parts'
import { Node, on, prefab, ref, Toggle } from '@/engine'
import { HeroConvertPatchPopup } from '@/features/heroes/shards/HeroConvertPatchPopup'
import { CountPicker, KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  const [source, target, picker, block] = [ref(PropItem), ref(PropItem), ref(CountPicker), ref(Node)]
  // The order of the toggles is fixed by the names below: presets[0] is 'step' and presets[1] is
  // 'star'. Both report to the same onPresetClick.
  const [presets, convert] = [[ref(Toggle), ref(Toggle)], ref(KeyButton)]
  return (
    <Dialog name="HeroConvertPatchPopup" title="hero_UI038" fit={true}>
      <HeroConvertPatchPopup
        source={source}
        target={target}
        picker={picker}
        checkNode={block}
        presets={presets}
        convertBtn={convert}
      />
      <Becomes from={source} to={target} />
      <Column ref={block} width={480}>
        {['step', 'star'].map((name, i) => (
          <Option
            name={name}
            ref={presets[i]}
            width={480}
            onChange={on(HeroConvertPatchPopup, 'onPresetClick')}
          />
        ))}
      </Column>
      <CountBar ref={picker} width={500} onChange={on(HeroConvertPatchPopup, 'onSelectChange')} />
      <TextButton
        name="confirm"
        ref={convert}
        text="hero_convert"
        size="l"
        width={280}
        onClick={on(HeroConvertPatchPopup, 'onConvertBtnClick')}
      />
    </Dialog>
  )
})
