import type { Values } from '../data'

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
]

const below = (parent: Pick<Area, 'groupId' | 'path' | 'pathName'>, nr: number, lwName: string, lwLx: number): Area => {
  const groupId = `${parent.groupId}${nr + 1}`
  return { groupId, parentId: parent.groupId, lwName, lwLx, path: `${parent.path}${groupId}.`, pathName: `${parent.pathName}${lwName}--` }
}

export const areas = tree.flatMap(([name, level, towns], nr) => {
  const district = below({ groupId: '1', path: '1.', pathName: '' }, nr, name, level)
  return [district, ...towns.flatMap(([name, level, places], nr) => {
    const town = below(district, nr, name, level)
    return [town, ...places.map((name, nr) => below(town, nr, name, name.endsWith('村') ? 7 : 8))]
  })]
})

export const villageGetSubGroup2 = ({ groupId }: Values) => areas.filter(({ parentId }) => parentId === String(groupId))
