/*
 * Holds the guide maps as plain data: for each area a path, a background picture and the zones
 * that lie on it. A zone carries the id of its branch, its own picture and a finished style, which
 * `zone` puts together.
 */
import type { CSSProperties } from 'vue'
import apricot from '@/assets/pictures/guide/apricot.svg'
import bay from '@/assets/pictures/guide/bay.svg'
import elm from '@/assets/pictures/guide/elm.svg'
import maple from '@/assets/pictures/guide/maple.svg'
import mulberry from '@/assets/pictures/guide/mulberry.svg'
import pine from '@/assets/pictures/guide/pine.svg'
import school from '@/assets/pictures/guide/school.svg'
import shore from '@/assets/pictures/guide/shore.svg'
import town from '@/assets/pictures/guide/town.svg'
import valley from '@/assets/pictures/guide/valley.svg'

/** A place on a map that opens the screen of its branch. */
interface Zone { title: string, partyGroupId: string, picture: string, place: CSSProperties }

/** The county's name is what the user chooses by. */
export interface GuideMap { content: string, path: string, picture: string, zones: Zone[] }

/**
 * Size and position end up in one style object. `place` is spread last, so a width or height in it
 * would win over the arguments.
 */
const zone = (title: string, partyGroupId: string, picture: string, width: string, height: string, place: CSSProperties): Zone =>
  ({ title, partyGroupId, picture, place: { width, height, ...place } })

/**
 * Two zones of the first map share both title and `partyGroupId`, so neither is unique within a
 * map. The units are mixed: percentages follow the box around the zone, rem follows the root font
 * size, and px stays fixed.
 */
export const guideMaps: GuideMap[] = [
  {
    content: '岫澄市',
    path: '/onlineObservation',
    picture: shore,
    zones: [
      zone('鹭汀湾村党支部', '999007001011', bay, '3.6rem', '3.35rem', { top: '29%', left: '1%' }),
      zone('松坳岭村党支部', '999007001038003', pine, '3.9rem', '3.43rem', { top: '44%', right: '6%' }),
      zone('松坳岭村党支部', '999007001038003', pine, '3.6rem', '3.4rem', { top: '50%', left: '.84rem' }),
      zone('杏坞村党支部', '999007001009', apricot, '3.6rem', '2.68rem', { top: '69%', right: '3.8rem' }),
    ],
  },
  {
    content: '桐溪县',
    path: '/sfd/tongxi',
    picture: valley,
    zones: [
      zone('枫垭村党支部', '999009007005', maple, '4.2rem', '3.18rem', { top: '.9rem', right: 0 }),
      zone('榆坪村党支部', '999009003014', elm, '120px', '144px', { top: '98px', left: 0 }),
      zone('桑岙村党支部', '999009003006', mulberry, '4.75rem', '4.05rem', { top: '6.2rem', right: '.1rem' }),
      zone('曦岭小学党支部', '999009013009', school, '4.1rem', '4.71rem', { top: '8.9rem', left: 0 }),
      zone('溆晖社区党支部', '999009011007', town, '4rem', '4rem', { top: '13rem', right: 0, paddingBottom: '.66667rem' }),
    ],
  },
]
