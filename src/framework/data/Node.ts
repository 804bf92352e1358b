import { List } from './List'

/** A node of a tree of data, found by its id or by what it holds. */
export class Node<T = unknown> {
  data: T | undefined
  private parent: Node<T> | null = null
  private children = new List<Node<T>>()

  constructor(readonly id: string | number) {}

  get parentNode(): Node<T> | null {
    return this.parent
  }

  get length(): number {
    return this.children.length
  }

  get firstChild(): Node<T> | undefined {
    return this.at(0)
  }

  get lastChild(): Node<T> | undefined {
    return this.at(this.length - 1)
  }

  /** The first among this node and its siblings. */
  get firstNode(): Node<T> | undefined {
    return this.parent?.firstChild
  }

  get lastNode(): Node<T> | undefined {
    return this.parent?.lastChild
  }

  get prevNode(): Node<T> | undefined {
    return this.parent?.at(this.parent.indexOf(this) - 1)
  }

  get nextNode(): Node<T> | undefined {
    return this.parent?.at(this.parent.indexOf(this) + 1)
  }

  get rootNode(): Node<T> {
    return this.parent?.rootNode ?? this
  }

  /** 0 for a root. */
  get level(): number {
    return this.getParentNodes().length - 1
  }

  /** The ids from the root to this node: "root/branch/leaf". */
  get path(): string {
    return this.getParentNodes()
      .map(node => node.id)
      .join('/')
  }

  at(index: number): Node<T> | undefined {
    return this.children.at(index)
  }

  indexOf(node: Node<T>): number {
    return this.children.indexOf(node)
  }

  /** Doesn't take the node out of a former parent's children. */
  add(node: Node<T>): Node<T> {
    node.parent = this
    return this.children.add(node)
  }

  insert(node: Node<T>, index: number): Node<T> {
    node.parent = this
    this.children.insert(node, index)
    return node
  }

  remove(node: Node<T>): Node<T> | undefined {
    node.parent = null
    return this.children.remove(node)
  }

  removeAt(index: number): Node<T> | undefined {
    const node = this.children.removeAt(index)
    if (node) node.parent = null
    return node
  }

  removeFromParent(): void {
    this.parent?.remove(this)
  }

  clear(): void {
    for (const child of this.children.toArray()) child.parent = null
    this.children.clear()
  }

  /** Clones the node without its data. A shallow clone adopts this node's children, which stay listed here as well. */
  clone(deep = false): Node<T> {
    const copy = new Node<T>(this.id)
    for (const child of this.children.toArray()) copy.add(deep ? child.clone(true) : child)
    return copy
  }

  /** This node or the first below it with the id, depth first. */
  find(id: string | number): Node<T> | undefined {
    return this.search(node => node.id === id)
  }

  findData(data: T): Node<T> | undefined {
    return this.search(node => node.data === data)
  }

  /** From the root to this node, both included. */
  getParentNodes(): Node<T>[] {
    return [...(this.parent?.getParentNodes() ?? []), this]
  }

  /** The deepest node above both, which may be one of the two. */
  getParentByOtherNode(other: Node<T>): Node<T> | undefined {
    const others = other.getParentNodes()
    return this.getParentNodes().findLast((node, level) => node === others[level])
  }

  toString(): string {
    const { data } = this
    return `Node ${data == null || data === '' ? '{}' : JSON.stringify(data)}`
  }

  private search(matches: (node: Node<T>) => boolean): Node<T> | undefined {
    if (matches(this)) return this
    for (const child of this.children.toArray()) {
      const found = child.search(matches)
      if (found) return found
    }
    return undefined
  }
}
