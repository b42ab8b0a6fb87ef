import { en } from './en'

/** Only a few texts exist in Khmer. The others are those of the English table. */
const withoutRules = Object.fromEntries(Object.entries(en).filter(([key]) => !key.startsWith('rules.')))

export const khm: Record<string, string> = {
  ...withoutRules,
  'header.titlea': 'ចូលគណនី',
  'welcome.header': 'Vudiver KRV\nសូមស្វាគមន៍',
  'welcome.codition': 'ដោយប្រើប្រាស់កម្មវិធីនេះ អ្នកយល់ព្រមតាម\n',
  'welcome.codition_1': ' លក្ខខណ្ឌប្រើប្រាស់ ',
  'welcome.codition_2': 'របស់ KRV',
  'welcome.button_agree': 'ខ្ញុំយល់ព្រម',
  chosse_language: 'ជ្រើសរើសភាសា',
}
