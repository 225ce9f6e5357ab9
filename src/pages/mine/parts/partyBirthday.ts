import dayjs from 'dayjs'

/** On the day itself the card opens by itself; for the rest of the year the member can open it again. */
export const hasCard = (joined: string) =>
  joined.length >= 10 && dayjs().format('YYYY') !== joined.slice(0, 4) && dayjs().format('MM-DD') > joined.slice(5, 10)
