/*
 * Each row declares a Shop that shares one name with Bag or Store and expects an error naming both
 * owners. Two methods clash in takeMethods, but a field is seen only when new Store() runs
 * takeFields, so both calls stand inside the expectation.
 */
import { expect, test } from 'vitest'
import { takeFields, takeMethods } from './parts'

class Bag {
  items = []
  getItemAmount() {}
}

test.each([
  [
    'two methods',
    class Shop {
      getItemAmount() {}
    },
    '"getItemAmount" is in both Bag and Shop',
  ],
  [
    'two fields',
    class Shop {
      items = []
    },
    '"items" is in both Bag and Shop',
  ],
  [
    'a field and a method',
    class Shop {
      getItemAmount = 0
    },
    '"getItemAmount" is in both Bag and Shop',
  ],
  [
    "a part's and the whole's method",
    class Shop {
      fill() {}
    },
    '"fill" is in both Store and Shop',
  ],
  [
    "a part's and the whole's field",
    class Shop {
      level = 1
    },
    '"level" is in both Store and Shop',
  ],
])('%s of one name are refused', (_, Shop, message) => {
  // A new array for each row, since the pending check is kept under the array itself.
  const parts = [Bag, Shop]
  class Store {
    level = 0
    constructor() {
      // Store's own level is set before this body runs, so takeFields finds it on the instance.
      takeFields(this, parts)
    }
    fill() {}
  }
  expect(() => {
    takeMethods(Store, parts)
    new Store()
  }).toThrow(message)
})
