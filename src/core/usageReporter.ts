/*
 * Collects events, packs them into requests and sends these one after another, oldest first. An
 * event goes from `report` into `line.events`, from there through `pack` into `line.requests`, and
 * leaves once the service has answered with success. The interval at the end drives all of this
 * and starts with the import of the module.
 */
import dayjs from 'dayjs'
import { apiCrypto } from './crypto'
import { apiEndpoints } from './endpoints'
import { settings } from './settings'
import { readJson, writeText } from './storage'

// Events wait in the phone until the usage service has taken them, ten in a request.

interface Waiting { device: string, events: object[], requests: Record<string, unknown>[] }

/**
 * Stored fields replace the fresh ones, so the device id and unsent requests carry over from the
 * last run. With nothing readable in storage the fresh ones stay.
 */
const line: Waiting = { device: apiCrypto.getUUID(), events: [], requests: [], ...readJson<Waiting>(localStorage, 'usageQueue') }
const save = () => writeText(localStorage, 'usageQueue', JSON.stringify(line))
let sending = false
let restsUntil = 0

/** Queues one event. It is stored with the next beat: a fault that repeats itself must not keep the phone busy. */
export function report(segmentation: object) {
  const now = new Date()
  line.events.push({
    key: settings.usageReportKey,
    count: 1,
    segmentation,
    timestamp: Math.trunc(now.getTime() / 1000),
    hour: now.getHours(),
    dow: now.getDay(),
  })
}

function pack() {
  const now = new Date()
  // Keeping the newest 99 and adding one limits the queue to 100: of 105 requests the oldest five
  // are lost.
  line.requests = [...line.requests.slice(-99), {
    events: line.events.splice(0, 10),
    app_key: settings.usageReportKey,
    device_id: line.device,
    sdk_name: 'app-usage',
    timestamp: now.getTime(),
    hour: now.getHours(),
    dow: now.getDay(),
    date: '',
  }]
}

async function send(request: Record<string, unknown>) {
  const dated = { ...request, timestamp: Date.now(), date: dayjs().format('YYYY-MM-DD') }
  // A request that has failed before is already a finished message and goes out again unchanged,
  // with the date of its first attempt.
  const message = 'message' in request ? dated : { message: JSON.stringify(dated) }
  sending = true
  // A refused answer and a broken connection both become false, so the lines that reset `sending`
  // are reached either way.
  const taken = await fetch(apiEndpoints.usageReportApi, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(message),
  }).then(reply => reply.ok, () => false)
  sending = false
  // Looked up after the wait, because `pack` may meanwhile have shifted the list or dropped this
  // request.
  const place = line.requests.indexOf(request)
  if (place >= 0)
    line.requests.splice(place, 1, ...taken ? [] : [message])
  if (!taken)
    restsUntil = Date.now() + 60_000
  save()
}

setInterval(() => {
  if (line.events.length) {
    // A rest of fewer than ten is packed too: 23 events become requests of 10, 10 and 3.
    while (line.events.length)
      pack()
    save()
  }
  // The call is not awaited; `sending` keeps the next beat from starting a second request while a
  // reply is outstanding.
  if (line.requests.length && !sending && Date.now() >= restsUntil)
    send(line.requests[0])
}, 500)
