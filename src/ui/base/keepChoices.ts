import { type Component, EditBox, type Node, ScrollView, Toggle, ToggleGroup } from '@/engine'
import { Choice } from '../controls/Choice'
import { CountPicker } from '../controls/CountPicker'

/**
 * Draws a panel anew, and then puts back what the player has typed, which tabs he has opened and what he has selected
 * there, where he was in a list, and how many of a thing he has chosen, if it still offers that thing.
 */
export function keepChoices(panel: Node, draw: () => void): void {
  const texts = panel
    .getComponentsInChildren(EditBox)
    .flatMap(box => (box.isTyped ? { box, text: box.text } : []))
  const tabs = panel.getComponentsInChildren(ToggleGroup).flatMap(({ node }) => chosenIn(node) ?? [])
  const choices = Choice.in(panel).flatMap(choice => (choice.isTaken ? { choice, value: choice.value } : []))
  const amounts = panel
    .getComponentsInChildren(CountPicker)
    .flatMap(picker => (picker.isChosen ? { picker, of: picker.of, count: picker.value } : []))
  const places = panel.getComponentsInChildren(ScrollView).map(list => ({ list, place: { ...list.offset } }))
  draw()
  // The outer tabs come first: the inner ones and the texts may lie on their pages. A tab that is still lit may stand
  // over the page with which the panel opens.
  for (const { group, name, toggle } of tabs) {
    const namesakes = group.children.filter(child => child.name === name)
    const isKept = namesakes.includes(toggle.node)
    const tab = isKept || namesakes.length !== 1 ? toggle : namesakes[0]!.getComponent(Toggle)
    if (tab && isShown(tab)) tab.check()
  }
  for (const { choice, value } of choices) if (isShown(choice.view)) choice.take(value)
  for (const { box, text } of texts) if (isShown(box)) box.take(text)
  for (const { picker, of, count } of amounts) if (isShown(picker) && picker.of === of) picker.choose(count)
  for (const { list, place } of places) {
    if (!isShown(list) || !isAtStart(list)) continue
    list.returnTo(place)
    // A long list builds the cells that come into sight.
    list.node.emit('scrolling', list)
  }
}

/** A panel may make its tabs anew, under their old names. */
function chosenIn(group: Node) {
  const toggle = group.children
    .flatMap(child => child.getComponent(Toggle) ?? [])
    .find(({ isChecked }) => isChecked)
  return toggle && { group, toggle, name: toggle.node.name }
}

/** A list that `draw` has led elsewhere shows there what the player needs. */
const isAtStart = ({ offset }: ScrollView) => offset.x <= 0 && offset.y <= 0

const isShown = ({ isValid, node }: Component) => isValid && node?.activeInHierarchy
