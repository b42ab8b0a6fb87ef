import PDFDocument from 'pdfkit'
import type { PolicyText } from './texts'

const face = (name: string) => require.resolve(`@expo-google-fonts/inter/${name}/Inter_${name}.ttf`)
const INK = '#222222'
const QUIET = '#7E7E7E'

/** Small pages with large letters: people read them on phones. */
export function drawPolicy({ title, sections }: PolicyText): Promise<Buffer> {
  const page = new PDFDocument({
    size: [360, 620],
    margin: 28,
    bufferPages: true,
    lang: 'vi-VN',
    info: { Title: title, Author: 'Zelvano' },
  })
  const parts: Buffer[] = []
  page.on('data', (part: Buffer) => parts.push(part))
  const done = new Promise<Buffer>((resolve, reject) => {
    page.on('end', () => resolve(Buffer.concat(parts)))
    page.on('error', reject)
  })

  page.font(face('700Bold')).fontSize(19).fillColor(INK).text(title, { lineGap: 3 }).moveDown(0.8)
  for (const { heading, paragraphs } of sections) {
    // A heading never stands alone at the foot of a page.
    if (page.y > page.page.height - 110) page.addPage()
    page.font(face('600SemiBold')).fontSize(13.5).text(heading).moveDown(0.35)
    page.font(face('400Regular')).fontSize(12.5)
    for (const paragraph of paragraphs) page.text(paragraph, { lineGap: 4 }).moveDown(0.45)
    page.moveDown(0.5)
  }

  const { count } = page.bufferedPageRange()
  for (let index = 0; index < count; index += 1) {
    page.switchToPage(index)
    page.page.margins.bottom = 0
    page.fontSize(9).fillColor(QUIET)
    page.text(`${index + 1} / ${count}`, 0, page.page.height - 30, {
      width: page.page.width,
      align: 'center',
    })
  }
  page.end()
  return done
}
