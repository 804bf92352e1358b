type Row = Record<string, any>

/** What level and stars make of a row of the table "hero". `steps` counts those of the current star. */
export function heroStats(row: Row, level: number, star: number, starExp: number) {
  const grown = (first = 0, each = 0) => first + (level - 1) * each
  const sum = {
    war: grown(row.war, row.warAdd),
    def: grown(row.def, row.defAdd),
    command: (row.command ?? 0) as number,
    steps: 0,
  }
  for (let n = 1; n <= star; n++) {
    // "war|defence|command,…", one entry a step.
    const steps = String(row[`upStar${n}`] ?? '').split(',')
    if (n === star) sum.steps = steps.length
    for (const step of n === star ? steps.slice(0, starExp) : steps) {
      const [war, def, command] = step.split('|').map(Number)
      if (command === undefined) continue
      sum.war += war!
      sum.def += def!
      sum.command += command
    }
  }
  return sum
}

/** What a learnt skill adds to its `para` at a level: that entry of its `para_equip_skill`. */
export const getSkillBuff = (equipSkill: string, level: number): number =>
  Number(equipSkill.split('|')[level - 1]) || 0
