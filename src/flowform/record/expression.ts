import { minus, plus, times } from '@/corekit'

export type Value = number | string | boolean

/** Looks up a name; nothing when there is none of it. */
type Scope = (name: string) => Value | undefined

/** A text of a form that isn't an expression as we know them. */
class Unreadable extends Error {}

type Token = { kind: 'value'; value: Value } | { kind: 'name' | 'sign'; text: string }
type Node = (scope: Scope) => Value

const TOKEN =
  /\s*(?:(\d+(?:\.\d+)?|\.\d+)|("(?:[^"\\]|\\[^])*"|'(?:[^'\\]|\\[^])*')|([\p{L}_][\p{L}\d_]*)|(===|!==|==|!=|<=|>=|&&|\|\||[-+*/%<>!()=;]))/uy

function tokenize(text: string): Token[] {
  const tokens: Token[] = []
  const end = text.trimEnd().length
  TOKEN.lastIndex = 0
  while (TOKEN.lastIndex < end) {
    const [found, number, quoted, name, sign] = TOKEN.exec(text) ?? []
    if (found === undefined) throw new Unreadable()
    if (number !== undefined) tokens.push({ kind: 'value', value: Number(number) })
    else if (quoted !== undefined) tokens.push({ kind: 'value', value: quoted.slice(1, -1).replace(/\\([^])/g, '$1') })
    else if (name === 'true' || name === 'false') tokens.push({ kind: 'value', value: name === 'true' })
    else tokens.push(name === undefined ? { kind: 'sign', text: sign! } : { kind: 'name', text: name })
  }
  return tokens
}

/** A field's text counts as a number when it is one from end to end. */
export const readValue = (text: string): Value => (/^\s*-?(\d+(\.\d+)?|\.\d+)\s*$/.test(text) ? Number(text) : text)

const isEqual = (a: Value, b: Value) => (typeof a === typeof b ? a === b : Number(a) === Number(b))

/** Two texts are ordered by their characters, all else by number. */
const ordered = (compare: (a: number | string, b: number | string) => boolean) => (a: Value, b: Value) =>
  typeof a === 'string' && typeof b === 'string' ? compare(a, b) : compare(Number(a), Number(b))

const add = (a: Value, b: Value) =>
  typeof a === 'string' || typeof b === 'string' ? `${String(a)}${String(b)}` : plus(Number(a), Number(b))

/** From the loosest to the tightest. */
const LEVELS: Record<string, (a: Value, b: Value) => Value>[] = [
  { '==': isEqual, '!=': (a, b) => !isEqual(a, b), '===': (a, b) => a === b, '!==': (a, b) => a !== b },
  {
    '<': ordered((a, b) => a < b),
    '<=': ordered((a, b) => a <= b),
    '>': ordered((a, b) => a > b),
    '>=': ordered((a, b) => a >= b),
  },
  { '+': add, '-': (a, b) => minus(Number(a), Number(b)) },
  {
    '*': (a, b) => times(Number(a), Number(b)),
    '/': (a, b) => Number(a) / Number(b),
    '%': (a, b) => Number(a) % Number(b),
  },
]

class Parser {
  private at = 0

  constructor(private readonly tokens: readonly Token[]) {}

  get isAtEnd(): boolean {
    return this.at === this.tokens.length
  }

  /** The sign or name that stands next. */
  take(...texts: string[]): string | undefined {
    const token = this.tokens[this.at]
    if (!token || token.kind === 'value' || !texts.includes(token.text)) return undefined
    this.at++
    return token.text
  }

  /** `name =` at the beginning of a statement. */
  takeTarget(): string | undefined {
    const [name, sign] = this.tokens.slice(this.at, this.at + 2)
    if (name?.kind !== 'name' || sign?.kind !== 'sign' || sign.text !== '=') return undefined
    this.at += 2
    return name.text
  }

  expression(): Node {
    let left = this.both()
    while (this.take('||')) {
      const [a, b] = [left, this.both()]
      left = scope => a(scope) || b(scope)
    }
    return left
  }

  private both(): Node {
    let left = this.level(0)
    while (this.take('&&')) {
      const [a, b] = [left, this.level(0)]
      left = scope => a(scope) && b(scope)
    }
    return left
  }

  private level(depth: number): Node {
    const operators = LEVELS[depth]
    if (!operators) return this.operand()
    let left = this.level(depth + 1)
    for (let sign = this.take(...Object.keys(operators)); sign; sign = this.take(...Object.keys(operators))) {
      const [a, b, apply] = [left, this.level(depth + 1), operators[sign]!]
      left = scope => apply(a(scope), b(scope))
    }
    return left
  }

  private operand(): Node {
    const sign = this.take('!', '-', '(')
    if (sign === '(') {
      const inner = this.expression()
      if (!this.take(')')) throw new Unreadable()
      return inner
    }
    if (sign) {
      const operand = this.operand()
      return sign === '!' ? scope => !operand(scope) : scope => -Number(operand(scope))
    }
    const token = this.tokens[this.at++]
    if (token?.kind === 'value') return () => token.value
    if (token?.kind !== 'name') throw new Unreadable()
    return scope => {
      const value = scope(token.text)
      if (value === undefined) throw new Unreadable()
      return value
    }
  }
}

/** A text of a form that is the same for hundreds of cells is read once. */
function readOnce<T>(read: (text: string) => T): (text: string) => T | undefined {
  const known = new Map<string, T | undefined>()
  return text => {
    if (!known.has(text))
      known.set(
        text,
        attempt(() => read(text)),
      )
    return known.get(text)
  }
}

function attempt<T>(work: () => T): T | undefined {
  try {
    return work()
  } catch (error) {
    // Brackets by the thousand end the stack.
    if (error instanceof Unreadable || error instanceof RangeError) return undefined
    throw error
  }
}

const parseExpression = readOnce(text => {
  const parser = new Parser(tokenize(text))
  const node = parser.expression()
  if (!parser.isAtEnd) throw new Unreadable()
  return node
})

const parseScript = readOnce(text => {
  const parser = new Parser(tokenize(text))
  const statements: { target?: string; node: Node }[] = []
  while (!parser.isAtEnd) {
    if (parser.take(';')) continue
    statements.push({ target: parser.takeTarget(), node: parser.expression() })
    if (!parser.isAtEnd && !parser.take(';')) throw new Unreadable()
  }
  return statements
})

/**
 * The value of an expression that a form brings along, or nothing when it can't be read. Forms have numbers, texts,
 * names and operators; no code of theirs is ever run.
 */
export function evaluateFormExpression(text: string, scope: Scope): Value | undefined {
  const node = parseExpression(text)
  return node && attempt(() => node(scope))
}

/** What the statements of a script assign, in order; nothing if one of them fails. */
export function evaluateFormScript(
  text: string,
  scope: Scope,
  isTarget: (name: string) => boolean,
): Map<string, Value> | undefined {
  const statements = parseScript(text)
  if (!statements) return undefined
  return attempt(() => {
    const assigned = new Map<string, Value>()
    for (const { target, node } of statements) {
      const value = node(name => assigned.get(name) ?? scope(name))
      if (target === undefined) continue
      if (!isTarget(target)) throw new Unreadable()
      assigned.set(target, value)
    }
    return assigned
  })
}
