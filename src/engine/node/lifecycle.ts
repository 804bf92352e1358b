import { failed } from '../failures'
import { frameCalls } from '../time/frameCalls'
import type { Component } from './Component'
import type { Node } from './Node'

/**
 * Runs the hooks when nodes enter, leave, show or hide. Hooks may do all of that themselves, so every step looks
 * at the present state of its node again before it acts.
 */

/** First all first-time loads of the subtree, then all enables, parents before children. */
export function activate(node: Node): void {
  loadTree(node)
  enableTree(node)
}

/** Disables the subtree, parents before children. */
export function deactivate(node: Node): void {
  if (!node.activeInHierarchy) return
  node.setActiveInHierarchy(false)
  for (const component of [...node.components]) disable(component)
  for (const child of [...node.children])
    if (!node.activeInHierarchy && child.parent === node) deactivate(child)
}

/** Brings one component in line with its node and its own switch. */
export function refreshComponent(component: Component): void {
  if (component.node.activeInHierarchy) load(component)
  if (component.node.activeInHierarchy && component.enabled) enable(component)
  else disable(component)
}

function loadTree(node: Node): void {
  if (!shouldBeActive(node)) return
  node.setActiveInHierarchy(true)
  for (const component of [...node.components]) if (node.activeInHierarchy) load(component)
  for (const child of [...node.children]) if (node.activeInHierarchy && child.parent === node) loadTree(child)
}

function enableTree(node: Node): void {
  if (!node.activeInHierarchy) return
  for (const component of [...node.components]) if (node.activeInHierarchy) enable(component)
  for (const child of [...node.children]) if (child.parent === node) enableTree(child)
}

function shouldBeActive(node: Node) {
  return node.active && (node.isRoot || (node.parent?.activeInHierarchy ?? false))
}

function load(component: Component) {
  if (component.loaded || component.removed) return
  component.loaded = true
  runHook(component, 'onLoad')
}

function enable(component: Component) {
  if (component.running || component.removed || !component.enabled || !component.loaded) return
  component.running = true
  frameCalls.add(component)
  runHook(component, 'onEnable')
}

export function disable(component: Component): void {
  if (!component.running) return
  component.running = false
  frameCalls.remove(component)
  runHook(component, 'onDisable')
}

/** A hook that fails is reported, and the others run. */
export function runHook(component: Component, hook: 'onLoad' | 'onEnable' | 'onDisable' | 'onDestroy'): void {
  try {
    component[hook]?.()
  } catch (error) {
    failed(error, hook, component)
  }
}
