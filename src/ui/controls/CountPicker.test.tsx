/*
 * Mounts the kit's count bar in a scene and drives its picker by typed text, the minus step and
 * the slider, checking how counts are clamped and where the slider stands.
 */
import { expect, test } from 'vitest'
import { CountBar } from '#/assets/kit'
import { Node, prefab, Scene, stage } from '@/engine'
import { CountPicker, type CountRange } from './CountPicker'

const bar = prefab(() => (
  <Node>
    <CountBar />
  </Node>
))

function mount(range: CountRange): CountPicker {
  const [scene, node] = [new Scene(), bar.instantiate()]
  stage.run(scene)
  scene.addChild(node)
  const picker = node.getComponentInChildren(CountPicker)!
  picker.offer(range)
  return picker
}

/** The counts that come of typed texts, each after a choice of 4. */
function typed(range: Omit<CountRange, 'value'>, texts: string[]): number[] {
  const picker = mount({ ...range, value: 4 })
  return texts.map(text => {
    // Starting from 4 each time makes a rejected text recognisable: the result is 4 again.
    picker.choose(4)
    picker.editBox.type(text)
    picker.editBox.endEditing()
    expect(picker.editBox.text).toBe(String(picker.value))
    return picker.value
  })
}

test('a typed number is kept within the range, and the count before takes the place of any other text', () => {
  const texts = ['7', '0', '500', '2.5', '12a', '007', '', '-', '-3']
  // 0 is raised to the minimum 1 and 500 cut to 9; the texts from '2.5' to '-' aren't plain whole
  // numbers. Only '-3' depends on the range: it keeps 4, or becomes 1 with `sliderReach`.
  const [kept, usual] = [4, [7, 1, 9, 4, 4, 4, 4, 4]]
  expect(typed({ max: 9 }, texts)).toEqual([...usual, kept])
  expect(typed({ max: 9, sliderReach: 5 }, texts)).toEqual([...usual, 1])
  expect(typed({ max: 9, min: 0, isLenient: true }, ['0', '-3'])).toEqual([0, 0])
})

test('a maximum that shrinks while the player chooses holds from the next choice on', () => {
  let held = 9
  const picker = mount({ value: 9, max: () => held, sliderReach: Infinity })
  held = 5
  // 9 - 1 = 8 is cut to the new maximum 5, so the slider is full and plus turns grey.
  picker.PreNum()
  expect([picker.value, picker.slider.progress, picker.plus.interactable]).toEqual([5, 1, false])
  // Half of 5 is 2.5, which a slider with `sliderReach` rounds down.
  picker.slider.progress = 0.5
  picker.SliderChange()
  expect(picker.value).toBe(2)
})

test('where nothing can be chosen, a slider from 0 stands at its start, and one from the minimum at its end', () => {
  const progress = (range: Omit<CountRange, 'value'>) => mount({ ...range, value: 1 }).slider.progress
  expect([progress({ max: 0, sliderReach: Infinity }), progress({ max: 0 }), progress({ max: 1 })]).toEqual([
    0, 1, 1,
  ])
})
