/**
 * Calls back whenever one of the named fields gets another value:
 *
 *     class Mask extends Component {
 *       type = MaskType.Rectangle
 *       static {
 *         watchFields(this, ['type'], mask => mask.redraw())
 *       }
 *     }
 *
 * The fields stay plain fields of their class. This works because the compiler assigns class fields instead of
 * defining them (`useDefineForClassFields`), so that the accessors made here see every write.
 */
export function watchFields<C extends object>(
  type: abstract new (...args: any[]) => C,
  fields: readonly string[],
  changed: (instance: C) => void,
): void {
  for (const field of fields) {
    const store = `_${field}`
    Object.defineProperty(type.prototype, field, {
      get(this: Record<string, unknown>) {
        return this[store]
      },
      set(this: Record<string, unknown>, value: unknown) {
        if (value === this[store]) return
        this[store] = value
        changed(this as C)
      },
    })
  }
}
