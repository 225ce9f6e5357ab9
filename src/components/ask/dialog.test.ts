/*
 * Checks that a kind of dialog exists once, that a handle closes only its own opening, when state
 * is kept, and what a failed load leaves. The mocked back key keeps its handlers in `layers`, so
 * one left there after closing means that a dialog did not take its handler back.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { noNetwork, toast } from '@/core/messages'
import { dialogOf, dialogs } from './dialog'

const layers: (() => void)[] = []
vi.mock('@/core/back', () => ({
  onBack: (handler: () => void) => {
    layers.push(handler)
    return () => void layers.splice(0, layers.length, ...layers.filter(other => other !== handler))
  },
}))

vi.mock('@/core/navigation', () => ({ fromHere: () => () => true }))

const component = async () => ({ default: {} })
const settled = () => new Promise(resolve => setTimeout(resolve))
const shown = () => dialogs.filter(dialog => dialog.shown).map(dialog => dialog.props)
// `dialogs` outlives each test. Closing does not remove an entry, which is why later tests filter
// by `shown` or look at the end.
beforeEach(() => dialogs.forEach(dialog => dialog.back()))

it('one of a kind, fresh at every opening, one press of the back key for each layer', async () => {
  const share = dialogOf<{ id: number }>(component)
  const comments = dialogOf<{ id: number }>(component)

  const first = share({ id: 1 })
  await settled()
  const { opening } = dialogs[0]
  share({ id: 2 }).show()
  comments({ id: 3 })
  await settled()
  expect(shown()).toEqual([{ id: 2 }, { id: 3 }])
  expect(dialogs[0].opening).not.toBe(opening)

  first.back() // its own opening is long over
  expect(shown()).toHaveLength(2)
  layers[layers.length - 1]()
  expect(shown()).toEqual([{ id: 2 }])
  layers[layers.length - 1]()
  expect([shown(), layers]).toEqual([[], []])

  comments({ id: 4 })
  // A handle whose opening is over can open again with its own properties, and its dialog moves to
  // the end, above the comments.
  first.show()
  expect(shown()).toEqual([{ id: 4 }, { id: 1 }])
})

it('keeps its state for properties that mean the same', async () => {
  const comments = dialogOf<{ id: number }>(component, { same: (now, next) => now.id === next.id })
  comments({ id: 7 })
  await settled()
  const openings = [7, 7, 8].map((id) => {
    comments({ id }).back()
    // Each opening moves the dialog to the end of the list, so the last entry is this one.
    return dialogs[dialogs.length - 1].opening
  })
  expect(openings[1]).toBe(openings[0])
  expect(openings[2]).not.toBe(openings[0])
})

it('leaves nothing behind where its code cannot be had', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Only the first load fails. No view is kept from it, so the second `show` has to load again.
  const share = dialogOf<{ id: number }>(vi.fn(component).mockRejectedValueOnce(new Error('offline')))
  const first = share({ id: 1 })
  await settled()
  expect([toast.value, shown(), layers]).toEqual([noNetwork, [], []])
  first.show()
  await settled()
  expect(shown()).toEqual([{ id: 1 }])
})
