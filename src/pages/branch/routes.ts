/*
 * Lists the screens of a branch with their addresses. `keptFor` refers to other screens by name,
 * so a rename has to be carried over there: `learningMaterialsesAdd` names `collectionSelection`,
 * which names two more. The last entry has no name of its own and leads to `spaceCoverAdd` with an
 * id in the path.
 */
import type { ScreenRecord } from '@/core/navigation'

/**
 * `as const` keeps the names as literal types, while `satisfies` still checks the entries against
 * `ScreenRecord`.
 */
export default [
  { name: 'eBranch', path: '/eBranch/:path' },
  { name: 'branchSpace', path: '/branchSpace/:id' },
  { name: 'concentratedLearning', path: '/concentratedLearning' },
  { name: 'myBranch', path: '/myBranch' },
  { name: 'branchMemorabiliaDetail', path: '/branchMemorabiliaDetail/:id/:index' },
  { name: 'branchTopicDetail', path: '/branchTopicDetail', keptFor: ['branchExperienceDetail'] },
  { name: 'branchExperienceDetail', path: '/branchExperienceDetail' },
  { name: 'spaceCoverAdd', path: '/spaceCoverAdd' },
  { name: 'memorabiliasAdd', path: '/memorabiliasAdd' },
  { name: 'albumsAdd', path: '/albumsAdd' },
  { name: 'honorAdd', path: '/honorAdd' },
  { name: 'albumsDetail', path: '/albumsDetail' },
  { name: 'learningExperiencesAdd', path: '/learningExperiencesAdd' },
  { name: 'learningMaterialsesAdd', path: '/learningMaterialsesAdd', keptFor: ['collectionSelection'] },
  { name: 'collectionSelection', path: '/collectionSelection', keptFor: ['videoDetail', 'myCollectionDetail'] },
  { path: '/spaceCoverAdd/:id', screen: 'spaceCoverAdd' },
] as const satisfies readonly ScreenRecord[]
