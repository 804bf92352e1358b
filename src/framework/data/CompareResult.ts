/**
 * Names the outcomes with the signs that sort callbacks return.
 */
export enum CompareResult {
  LESS = -1,
  EQUAL = 0,
  GREATER = 1,
}
