import type { PolicyTag, PolicyTagClass } from '@/services/policy'

/** A chosen tag, or a class whose only choice was taken back: its name alone. */
export type Choice = Partial<PolicyTag>

/** Only one tag can be chosen of a class with remarks. */
const isSingle = ({ Remarks }: PolicyTagClass) => Boolean(Remarks)

export const isChosen = (choices: readonly Choice[], { ID }: PolicyTag) => choices.some(choice => choice.ID === ID)

/** What a tap on a tag of a class makes of the choices. */
export function choose(choices: readonly Choice[], tag: PolicyTag, tagClass: PolicyTagClass): Choice[] {
  const { TagClass } = tag
  const others = choices.filter(({ ID }) => ID !== tag.ID)
  if (!isChosen(choices, tag)) {
    return [...(isSingle(tagClass) ? others.filter(choice => choice.TagClass !== TagClass) : others), tag]
  }
  const isLast = !others.some(choice => choice.TagClass === TagClass)
  return isSingle(tagClass) && isLast ? [...others, { TagClass }] : others
}

/** The classes whose only choice was taken back without another one. */
export const missingClasses = (choices: readonly Choice[], classes: readonly PolicyTagClass[]): string[] =>
  classes.flatMap(tagClass => {
    const first = choices.find(({ TagClass }) => TagClass === tagClass.ClassName)
    return isSingle(tagClass) && first && first.ID === undefined ? [tagClass.ClassName] : []
  })

/** What is saved of the choices. */
export const savedTags = (choices: readonly Choice[]) =>
  choices.flatMap(({ ID, TagName: Name = '', TagCode: Code }) => (ID === undefined ? [] : [{ Name, Code, ID }]))
