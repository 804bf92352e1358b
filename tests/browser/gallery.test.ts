/*
 * Opens the scenes of the gallery, plays in them, and checks their texts or their picture. All
 * scenes share one page, and only the first is loaded by address; the later ones are switched to
 * within the page. Time stands still between the player's waits, so a picture shows the same
 * moment in each run. Page errors are thrown only by `look`, so one from a scene without a picture
 * turns up in a later scene.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Player } from './Player'

let player: Player

beforeAll(async () => {
  player = await Player.come()
})
afterAll(() => player.leave())

/** Plays in a scene of the gallery. */
const scene = (name: string, play: () => Promise<void>) =>
  test(name, async () => {
    await player.open(`/?gallery=${name}&still`)
    await play()
  })

scene('index', async () => {
  await player.tap('edit-box')
  // Asks again until the text is there, since a tap passes only 0.2 seconds and the new scene may
  // need longer.
  await expect.poll(() => player.read()).toContain('Edit boxes')
  await player.tap('home')
  await expect.poll(() => player.read()).toContain('Engine gallery')
})

// Scenes that only have to look as they did.
for (const name of ['sprites', 'fills', 'rich-text', 'masks', 'vertices'])
  scene(name, async () => {
    await player.wait(0.6)
    await player.look(name)
  })

scene('labels', async () => {
  // A device with Chinese letters of its own shows those.
  await player.hide('胜利', '坦克')
  await player.look('labels')
})

scene('layouts', async () => {
  await player.tap('Hide')
  await player.tap('More')
  await player.tap('More')
  await player.look('layouts')
})

scene('buttons', async () => {
  await player.tap('Upgrade')
  await player.tap('Details')
  await player.tap('Skip')
  expect(await player.read()).toContain('Rung 11 times')
  // The finger isn't lifted, so the picture shows the button held down.
  await player.press('Delete')
  await player.wait(0.2)
  await player.look('buttons')
})

scene('toggles', async () => {
  await player.tap('Music')
  expect(await player.read()).toContain('Music off')
  await player.tap('Effects')
  // Two taps, so the switch has to end where "Friends on" is shown.
  await player.tap('Friends')
  await player.tap('Friends')
  expect(await player.read()).toContain('Friends on')
  await player.look('toggles')
})

scene('bars', async () => {
  // Goes in five steps of 23 pixels to the right and 6 down.
  await player.drag('handle', { x: 115, y: 30 })
  expect(await player.read()).toContain('750 of 1,000')
  await player.look('bars')
})

scene('edit-box', async () => {
  await player.tap('name')
  await player.write('Captain Iron Fox')
  // Taken before another field is tapped, while the name is still being written.
  await player.look('edit-box-writing')
  await player.tap('amount')
  await player.write('999')
  // The number is corrected before the button sends it.
  await player.tap('Send')
  // The name keeps its first ten characters, and 999 becomes 500. Other texts may stand beside
  // these.
  expect(await player.read()).toEqual(expect.arrayContaining(['Captain Ir', '500', 'Sent 500']))
  await player.tap('letter')
  await player.write('Dear Vera,\nthe tank is wound up.')
  await player.tap('title')
  await player.look('edit-box')
})

scene('scroll-view', async () => {
  await player.drag('row 2', { x: 0, y: -90 })
  // Lets the list come to rest; a picture of a rolling one would depend on the moment.
  await player.wait(1)
  await player.drag('shelf', { x: -80, y: 0 })
  await player.wait(1)
  await player.look('scroll-view')
  // Only the player's own way to the end counts.
  await player.tap('To the end')
  await player.wait(1)
  expect(await player.read()).toContain('Nothing')
  await player.drag('list', { x: 0, y: -50 })
  await player.wait(1)
  // The whole text must match, so reaching the end twice would fail too.
  expect(await player.read()).toContain('Reached the end 1 times')
})

scene('page-view', async () => {
  await player.drag('album', { x: -150, y: 0 })
  await player.wait(1)
  expect(await player.read()).toContain('Page 2')
  await player.look('page-view')
})

scene('clips', async () => {
  await player.tap('Hop')
  // The tap itself passes 0.2 seconds, so the clip is caught in the middle of its movement.
  await player.look('clips')
})

scene('skeleton', async () => {
  await player.tap('Shoot')
  // The picture is taken 0.2 seconds after the tap; the shot is counted a second later.
  await player.look('skeleton')
  await player.wait(1)
  expect(await player.read()).toContain('1 shots')
})

scene('particles', async () => {
  await player.tap('Coins!')
  // With the tap's own 0.2 seconds the coins are half a second old. Their chance repeats because
  // opening a scene resets the seed.
  await player.wait(0.3)
  await player.look('particles')
})

scene('camera', async () => {
  await player.drag('map', { x: 70, y: 40 })
  await player.tap('Closer')
  await player.look('camera')
})

scene('actions', async () => {
  // Comes on top of the 0.2 seconds that pass while the scene opens.
  await player.wait(0.7)
  await player.look('actions')
})

scene('touches', async () => {
  await player.drag('key', { x: 60, y: 20 })
  // One finger closes the note and carries off the coin that lay beneath.
  await player.drag('note', { x: 80, y: -20 })
  await player.tap('covered')
  // Checked before "free" is tapped, so that this tap can't be what changed the text.
  expect(await player.read()).toContain('Silent')
  await player.tap('free')
  await player.look('touches')
})
