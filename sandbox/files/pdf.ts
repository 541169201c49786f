// the names of accents in the names of glyphs, such as "ccaron" or "zdotaccent"
const marks: Record<string, string> = {
  '\u0300': 'grave',
  '\u0301': 'acute',
  '\u0302': 'circumflex',
  '\u0303': 'tilde',
  '\u0306': 'breve',
  '\u0307': 'dotaccent',
  '\u0308': 'dieresis',
  '\u030a': 'ring',
  '\u030b': 'hungarumlaut',
  '\u030c': 'caron',
  '\u0326': 'commaaccent',
  '\u0327': 'cedilla',
  '\u0328': 'ogonek',
}
const others: Record<string, string> = {
  ł: 'lslash',
  Ł: 'Lslash',
  đ: 'dcroat',
  Đ: 'Dcroat',
  '–': 'endash',
  '€': 'Euro',
}

function glyph(letter: string) {
  const [base, mark] = letter.normalize('NFD')
  return others[letter] ?? (mark ? base + (marks[mark] ?? '') : 'question')
}

/** Returns a PDF with one page of text. The first line is the title. */
export function pdf([title = '', ...lines]: string[]) {
  const special = [...new Set([title, ...lines].join('').replace(/[ -~]/g, ''))]
  const written = (text: string) => {
    const codes = [...text].map((letter) =>
      special.includes(letter) ? 128 + special.indexOf(letter) : letter.charCodeAt(0),
    )
    return `<${codes.map((code) => code.toString(16).padStart(2, '0')).join('')}>`
  }
  const rest = lines.map((line) => `0 -24 Td ${written(line)} Tj`).join(' ')
  const page = `BT /F 22 Tf 60 760 Td ${written(title)} Tj /F 12 Tf 0 -12 Td ${rest} ET`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    `<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding << /Type /Encoding /Differences [128 ${special
      .map((letter) => `/${glyph(letter)}`)
      .join(' ')}] >> >>`,
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, i) => {
    const offset = file.length
    file += `${i + 1} 0 obj\n${object}\nendobj\n`
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file + table + trailer, 'latin1')
}
