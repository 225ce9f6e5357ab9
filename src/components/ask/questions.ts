import type { Component } from 'vue'
import { createApp, h, ref, watch } from 'vue'
import { onBack } from '@/core/back'
import { codeOf, inTurn } from '@/core/messages'
import { fromHere, visits } from '@/core/navigation'
import { useSession } from '@/core/session'
import type { DateRange } from './dateColumns'

interface Ends {
  /** It is about the user, and no matter of the screen under it. */
  stays?: boolean
  /** Then there is nothing left to decide, and the question closes by itself. */
  until?(): boolean
}

/**
 * Shows one question and waits for its answer; null when the user gives up, by the back key too.
 * The kit's dialogs and pickers arrive with the first question. A question goes with its screen and with its session:
 * an answer must never meet another record than the one it was asked about.
 */
function ask<T>(load: () => Promise<{ default: Component }>, props: object, { stays, until }: Ends = {}): Promise<T | null> {
  const here = fromHere()
  const isHere = () => stays || here()
  return inTurn(async () => {
    const question = isHere() && await codeOf(load)
    if (!question || !isHere() || until?.())
      return null
    return new Promise<T | null>((resolve) => {
      const show = ref(true)
      const answer = (value: T | null) => {
        forget()
        stop()
        show.value = false
        resolve(value)
      }
      const forget = onBack(() => answer(null))
      const stop = watch([() => stays || visits.value, () => !useSession().token || until?.()], () => answer(null))
      const app = createApp(() => h(question.default, { ...props, show: show.value, onAnswer: answer, onClosed: () => app.unmount() }))
      app.mount(document.createElement('div'))
    })
  })
}

interface Words extends Ends {
  title?: string
  ok?: string
  cancel?: string
  /** What can't be undone is confirmed on the left: a hasty tap gives up. */
  okFirst?: boolean
}

export const confirmBox = async (text: string, { stays, until, ...words }: Words = {}) =>
  await ask<true>(() => import('./QuestionBox.vue'), { title: '温馨提示', text, ...words }, { stays, until }) ?? false

/** The typed text, which may be empty. `typed` is what was typed before and could not be sent. */
export const promptBox = (title: string, { text = '', hint = '', ...words }: { text?: string, hint?: string, typed?: string } & Pick<Words, 'ok' | 'cancel'> = {}) =>
  ask<string>(() => import('./QuestionBox.vue'), { title, text, hint, ...words })

/** One entry of a list, from a sheet of rows or from a wheel. */
export const choose = <T extends { content: string }>(title: string, items: T[], how: { wheel?: boolean, now?: T } = {}) =>
  ask<T>(() => how.wheel ? import('./ChoiceWheel.vue') : import('./ChoiceSheet.vue'), { title, items, now: how.now })

export interface TreeNode { label: string, children?: TreeNode[] }

/** One entry of a tree, with those above it, from the top down. */
export const chooseInTree = <T extends TreeNode>(title: string, nodes: T[]) =>
  ask<T[]>(() => import('./TreeWheel.vue'), { title, nodes })

export const pickDate = (range: DateRange & { title?: string }) =>
  ask<Date>(() => import('./DateWheel.vue'), range)
