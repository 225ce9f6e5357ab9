/*
 * Turns a nested table of districts, towns and villages into one flat list of areas, each linked
 * to the one above by `parentId`. The list is built once at loading and is the same for every
 * visitor.
 */
import type { Values } from '../data'

/**
 * `path` and `pathName` contain the area itself as their last part.
 */
export interface Area { groupId: string, parentId: string, lwName: string, lwLx: number, path: string, pathName: string }

/** The city's areas: districts (2, 3), towns (4) and streets (6), villages (7) and communities (8). */
const tree: [district: string, level: number, towns: [town: string, level: number, below: string[]][]][] = [
  ['澄湖区', 2, [
    ['澄湖街道', 6, ['望桥社区', '柳岸社区', '莲塘社区']],
    ['桥南街道', 6, ['灯市社区', '书院社区']],
  ]],
  ['北岭县', 3, [
    ['北岭镇', 4, ['松溪村', '茶坪村', '岭上社区']],
    ['云栖镇', 4, ['竹里村', '云栖社区']],
  ]],
  ['柳岸区', 2, [['临江街道', 6, ['渡口社区', '江堤社区']]]],
  ['岫澄市', 3, [
    ['望桥街道', 6, ['老码头社区', '梧桐里社区']],
    ['柳堤街道', 6, ['柳堤社区']],
    ['石矶镇', 4, ['渔梁村', '石矶社区']],
    ['菱塘乡', 5, ['菱塘村']],
  ]],
  ['桐溪县', 3, [['桐溪镇', 4, ['上桐村', '下桐村']]]],
  ['望江县', 3, [['望江镇', 4, ['江湾村']]]],
  ['松源县', 3, [['松源镇', 4, ['古松村']]]],
  ['溪口县', 3, [['溪口镇', 4, ['竹溪村']]]],
  ['云台县', 3, [['云台镇', 4, ['云上村']]]],
  ['高新产业区', 2, []],
  ['临港新区', 2, []],
  ['湖东新区', 2, []],
]

/**
 * The id is the parent's id plus the position in base 36, so the tenth district is "1a". 望桥社区 gets
 * "1111" and the path "1.11.111.1111.". The order in the table therefore decides the ids.
 */
const below = (parent: Pick<Area, 'groupId' | 'path' | 'pathName'>, nr: number, lwName: string, lwLx: number): Area => {
  const groupId = `${parent.groupId}${(nr + 1).toString(36)}`
  return { groupId, parentId: parent.groupId, lwName, lwLx, path: `${parent.path}${groupId}.`, pathName: `${parent.pathName}${lwName}--` }
}

/**
 * Each area stands before those below it.
 */
export const areas = tree.flatMap(([name, level, towns], nr) => {
  const district = below({ groupId: '1', path: '1.', pathName: '' }, nr, name, level)
  return [district, ...towns.flatMap(([name, level, places], nr) => {
    const town = below(district, nr, name, level)
    return [town, ...places.map((name, nr) => below(town, nr, name, name.endsWith('村') ? 7 : 8))]
  })]
})

/**
 * Gives direct children only; a village or an unknown id gives an empty list.
 */
export const villageGetSubGroup2 = ({ groupId }: Values) => areas.filter(({ parentId }) => parentId === String(groupId))
