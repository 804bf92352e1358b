import { Emitter } from '../events/Emitter'
import { Color } from '../geometry/Color'
import type { Point, Size } from '../geometry/Point'
import { Change, markChanged } from './changes'
import { settle } from './settling'

/** Where a node is and how it looks, relative to its parent. */
export abstract class Placed extends Emitter {
  /** What the renderer keeps for this node. Set from the start: readers are fast while all nodes have one shape. */
  mirror: unknown = undefined
  /** @internal */ changes = 0
  /** Runs when the node's place or opacity changes: for what follows it from elsewhere in the tree. */
  onMoved: (() => void) | null = null

  private _x = 0
  private _y = 0
  private _scaleX = 1
  private _scaleY = 1
  private _angle = 0
  private _width = 0
  private _height = 0
  private _anchorX = 0.5
  private _anchorY = 0.5
  private _opacity = 255
  private _color = Color.WHITE

  // ── place ──

  get x(): number {
    settle()
    return this._x
  }

  set x(x: number) {
    if (x === this._x) return
    this._x = x
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get y(): number {
    settle()
    return this._y
  }

  set y(y: number) {
    if (y === this._y) return
    this._y = y
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get position(): Point {
    settle()
    return { x: this._x, y: this._y }
  }

  set position(position: Point) {
    this.setPosition(position.x, position.y)
  }

  setPosition(x: number, y: number): void {
    if (x === this._x && y === this._y) return
    this._x = x
    this._y = y
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get scaleX(): number {
    return this._scaleX
  }

  set scaleX(scaleX: number) {
    this.setScale(scaleX, this._scaleY)
  }

  get scaleY(): number {
    return this._scaleY
  }

  set scaleY(scaleY: number) {
    this.setScale(this._scaleX, scaleY)
  }

  /** Both directions at once; reads the horizontal one. */
  get scale(): number {
    return this._scaleX
  }

  set scale(scale: number) {
    this.setScale(scale, scale)
  }

  setScale(x: number, y = x): void {
    if (x === this._scaleX && y === this._scaleY) return
    this._scaleX = x
    this._scaleY = y
    markChanged(this, Change.Place)
  }

  get angle(): number {
    return this._angle
  }

  set angle(angle: number) {
    if (angle === this._angle) return
    this._angle = angle
    markChanged(this, Change.Place)
  }

  get width(): number {
    settle()
    return this._width
  }

  set width(width: number) {
    this.setSize(width, this._height)
  }

  get height(): number {
    settle()
    return this._height
  }

  set height(height: number) {
    this.setSize(this._width, height)
  }

  get size(): Size {
    settle()
    return { width: this._width, height: this._height }
  }

  set size(size: Size) {
    this.setSize(size.width, size.height)
  }

  /** @internal Whether somebody gave it a size; settles nothing. */
  get isSized(): boolean {
    return this._width > 0 || this._height > 0
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return
    this._width = width
    this._height = height
    markChanged(this, Change.Size)
    this.emit('size-changed')
  }

  get anchorX(): number {
    return this._anchorX
  }

  set anchorX(anchorX: number) {
    this.setAnchor(anchorX, this._anchorY)
  }

  get anchorY(): number {
    return this._anchorY
  }

  set anchorY(anchorY: number) {
    this.setAnchor(this._anchorX, anchorY)
  }

  setAnchor(x: number, y = x): void {
    if (x === this._anchorX && y === this._anchorY) return
    this._anchorX = x
    this._anchorY = y
    markChanged(this, Change.Size)
  }

  // ── look ──

  /** 0 to 255, fractions kept; inherited. At 0 only the drawing stops: hooks, timers and touches go on. */
  get opacity(): number {
    return this._opacity
  }

  set opacity(opacity: number) {
    const next = Math.min(255, Math.max(0, opacity))
    if (next === this._opacity) return
    this._opacity = next
    markChanged(this, Change.Look)
    this.onMoved?.()
  }

  /** Tints what this node draws, not its children. */
  get color(): Color {
    return this._color
  }

  set color(color: Color) {
    if (color.equals(this._color)) return
    this._color = color
    markChanged(this, Change.Look)
  }
}
