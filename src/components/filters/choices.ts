export type FilterOption = { brandId: number; brandName: string; checked?: boolean }
export type FilterSection = { title: { brandId: number; brandName: string }; data: FilterOption[] }

/** The sections with one choice each. */
const choose = (
  sections: readonly FilterSection[],
  isChosen: (option: FilterOption, index: number) => boolean,
) =>
  sections.map(({ title, data }) => ({
    title,
    data: data.map((option, index) => ({ ...option, checked: isChosen(option, index) })),
  }))

/** The first option of each section stands for "all". */
export const withFirstChosen = (sections: readonly FilterSection[]) =>
  choose(sections, (_, index) => index === 0)

export const copyOf = (sections: readonly FilterSection[]) => choose(sections, ({ checked }) => !!checked)

/** Chooses the option at `position` of one section. The others stay as they are. */
export const withChoice = (sections: readonly FilterSection[], sectionId: number, position: number) =>
  sections.map((section) =>
    section.title.brandId === sectionId ? choose([section], (_, index) => index === position)[0] : section,
  )

/** The value chosen in a section; -1 stands for all. */
export const chosenIn = (section?: FilterSection): number =>
  section?.data.find(({ checked }) => checked)?.brandId ?? -1
