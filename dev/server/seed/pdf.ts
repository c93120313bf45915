/** A PDF with a page for each text, in letters that need no font of its own. */
export function pdf(...pages: string[]): string {
  // Parentheses delimit a PDF string and a backslash escapes, so any of them in the text would
  // break the string.
  const drawn = pages.map(text => `BT /F 28 Tf 60 740 Td (${text.replace(/[()\\]/g, '')}) Tj ET`)
  // Objects 1 to 3 are the catalog, the page tree and the font. Each page then takes two numbers:
  // the second page is 6 and its content 7.
  const place = (i: number) => 4 + i * 2
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Kids[${pages.map((_, i) => `${place(i)} 0 R`).join(' ')}]/Count ${pages.length}>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
    ...drawn.flatMap((content, i) => [
      `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F 3 0 R>>>>/Contents ${place(i) + 1} 0 R>>`,
      `<</Length ${content.length}>>stream\n${content}\nendstream`,
    ]),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, i) => {
    // Read before the object is appended, so it is the object's offset. Characters equal bytes
    // only while the texts are ASCII.
    const { length } = file
    file += `${i + 1} 0 obj\n${object}\nendobj\n`
    return `${String(length).padStart(10, '0')} 00000 n \n`
  })
  const size = objects.length + 1
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  // The table begins where the objects end, so startxref is the length of file without it.
  return `${file}${table}trailer\n<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`
}
