import { EditBox, type Node, Toggle, ToggleGroup } from '@/engine'

/**
 * Draws a panel anew, and then puts back what the player has typed and which tabs he has opened. Amounts aren't put back:
 * the panel may offer another thing by then.
 */
export function keepChoices(panel: Node, draw: () => void): void {
  const texts = panel
    .getComponentsInChildren(EditBox)
    .flatMap(box => (box.isTyped ? { box, text: box.text } : []))
  const tabs = panel.getComponentsInChildren(ToggleGroup).flatMap(({ node }) => chosenIn(node) ?? [])
  draw()
  // The outer tabs come first: the inner ones and the texts may lie on their pages. A tab that is still lit may stand
  // over the page with which the panel opens.
  for (const tab of tabs) if (isShown(tab)) tab.check()
  for (const { box, text } of texts) if (isShown(box)) box.take(text)
}

const chosenIn = (group: Node) =>
  group.children.flatMap(child => child.getComponent(Toggle) ?? []).find(({ isChecked }) => isChecked)

const isShown = ({ isValid, node }: Toggle | EditBox) => isValid && node?.activeInHierarchy
