import type { Component, Node } from '@/engine'
import { GetCompentToAdd } from '@/framework/tool'
import { BaseUI, ButtonPlaySound } from '../base'

/** Gives a panel's button its sound with the first touch: one that was made after its panel had loaded has none yet. */
export function soundLateButton({ node }: Component): void {
  if (!node.getComponent(ButtonPlaySound) && isInPanel(node))
    GetCompentToAdd(node, ButtonPlaySound)!.PlaySound()
}

const isInPanel = (node: Node | null): boolean =>
  node !== null && (node.getComponent(BaseUI) !== null || isInPanel(node.parent))
