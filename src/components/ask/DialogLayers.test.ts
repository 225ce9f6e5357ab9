/*
 * Mounts the dialog host in a document and writes into a dialog's field, to check that the value
 * survives closing and reopening but is gone once another session has begun.
 */
import { createPinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import { createNavigation } from '@/core/navigation'
import { useSession } from '@/core/session'
import { dialogOf } from './dialog'
import DialogLayers from './DialogLayers.vue'

it('keeps what was typed into a closed dialog, but not for the next user', async () => {
  createApp(DialogLayers).use(createPinia()).use(createNavigation([{ path: '/', component: {} }])).mount(document.body)
  const comment = dialogOf(async () => ({ default: { setup: () => () => h('input') } }), { same: () => true })
  const open = async () => {
    comment({})
    return vi.waitUntil(() => document.querySelector('input'))
  }

  const field = await open()
  field.value = 'draft'
  // The handle from `open` was dropped, so a new one is made; with the code loaded, it shows and
  // closes within this line.
  comment({}).back()
  await nextTick()
  expect((await open()).value).toBe('draft')
  comment({}).back()
  useSession().begin('next')
  await nextTick()
  expect((await open()).value).toBe('')
})
