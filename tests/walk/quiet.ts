/** Lit buttons that rightly do nothing, and why. */
export const QUIET: [path: RegExp, reason: string][] = [
  [/AllianceAssemlbyPanel\/.*refresh$/, 'sorts the rallies anew, and they are often in order'],
  [/UserInfoPanel\/.*version$/, 'the developer’s way to his switches'],
  [/chat\/other\/speech\/bubble$/, 'offers a translation where the server can translate'],
  [/skillPage\/skill\d\/cell$/, 'the slot is still locked, as its words say'],
  [
    /(AllianceSelectIconPopup\/.*content\/\d+|EnergyShopItem\/shop|ChangeGenderPanel\/(fe)?mal|HeroLearnTalent\/.*slot\d)$/,
    'is the chosen one already',
  ],
]
