/**
 * Holds a text and its name, both empty by default.
 */
export class TextAsset {
  constructor(
    public name = '',
    public text = '',
  ) {}
}
