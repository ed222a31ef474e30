/** What the game's classes offer to skins, read from their TypeScript sources: so no table of components has to be kept. */
import { readFileSync, statSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { parseSync } from 'vite';

/** A node of the syntax tree. */
interface Node {
  type: string;
  start: number;
  end: number;
  [key: string]: any;
}

/** What a member takes. Names of skins, text styles and pictures are checked; `part` is another part of the skin, by id. */
export type Kind =
  | { is: 'number' | 'boolean' | 'text' | 'any' | 'picture' | 'skin' | 'style' | 'class' | 'layout' | 'list' }
  | { is: 'words'; words: string[] }
  | { is: 'numbers'; count: number }
  | { is: 'part'; type: string };

export interface Member {
  /** None if a skin can't write it. */
  kind?: Kind;
  /** False for `declare x: T`: a skin of the class must have this part. */
  optional: boolean;
  /** The literal that it starts with. */
  initial?: unknown;
}

export interface ClassInfo {
  name: string;
  file: SourceFile;
  abstract: boolean;
  exported: boolean;
  /** What it names as its own skin: `this.skinName = 'X'`; an empty text if the name is computed. */
  skins: string[];
  /** The names in `ownStates()`. */
  states: string[];
  node: Node;
}

/** One source file: its declarations and where its other names come from. */
interface SourceFile {
  path: string;
  /** When it was changed last. */
  time: number;
  declarations: Map<string, Node>;
  imports: Map<string, { name: string; path: string }>;
  classes: Map<string, ClassInfo>;
  /** Starts of the members that are marked as internal. */
  internal: Set<number>;
}

export class Classes {
  private readonly files = new Map<string, SourceFile>();
  private readonly byName = new Map<string, ClassInfo>();
  private readonly kinds = new Map<string, Map<string, Member>>();

  /** Takes in these source files, and no others; answers whether anything has changed since the last time. */
  read(paths: string[]): boolean {
    const gone = [...this.files.keys()].filter(path => !paths.includes(path));
    for (const path of gone) this.files.delete(path);
    const changed = paths.filter(path => this.files.get(path)?.time !== statSync(path).mtimeMs);
    if (!gone.length && !changed.length) return false;
    for (const path of changed) this.files.set(path, readSource(path));
    this.kinds.clear();
    this.byName.clear();
    for (const file of this.files.values()) {
      for (const one of file.classes.values()) {
        if (one.exported || !this.byName.has(one.name)) this.byName.set(one.name, one);
      }
    }
    return true;
  }

  get(name: string): ClassInfo | undefined {
    return this.byName.get(name);
  }

  /** What skins can name as a tag. */
  get components(): ClassInfo[] {
    return [...this.byName.values()].filter(one => one.exported && !one.abstract && this.descends(one.name, 'DisplayObject'));
  }

  get all(): Iterable<ClassInfo> {
    return this.byName.values();
  }

  /** A class and those that it extends, itself first. */
  chain(name: string): ClassInfo[] {
    const chain: ClassInfo[] = [];
    let one = this.byName.get(name);
    while (one && !chain.includes(one)) {
      chain.push(one);
      const above = this.heritage(one.node.superClass, one.file);
      one = above?.node.type.startsWith('Class') ? above.file.classes.get(above.node.id.name) : undefined;
    }
    return chain;
  }

  descends(name: string, from: string): boolean {
    return this.chain(name).some(one => one.name === from);
  }

  /** The public members of a class, inherited ones included. */
  members(name: string): Map<string, Member> {
    const known = this.kinds.get(name);
    if (known) return known;
    const members = new Map<string, Member>();
    this.kinds.set(name, members);
    const info = this.byName.get(name);
    if (info) this.collect(info.node, info.file, members);
    return members;
  }

  private find(name: string, file: SourceFile): { node: Node; file: SourceFile } | undefined {
    const node = file.declarations.get(name);
    if (node) return { node, file };
    const from = file.imports.get(name);
    const source = from && this.files.get(from.path);
    if (source) return this.find(from.name, source);
    const known = this.byName.get(name);
    return known && { node: known.node, file: known.file };
  }

  /** What a class extends: a class by name, the type that a cast gives, or what a function that makes classes returns. */
  private heritage(node: Node | undefined, file: SourceFile): { node: Node; file: SourceFile } | undefined {
    if (!node) return undefined;
    if (node.type === 'Identifier') return this.find(node.name, file);
    if (node.type === 'ParenthesizedExpression') return this.heritage(node.expression, file);
    const call = node.type === 'CallExpression' ? this.find(node.callee.name, file) : undefined;
    const made = call ? call.node.returnType?.typeAnnotation : node.type === 'TSAsExpression' ? node.typeAnnotation : undefined;
    const type = made?.type === 'TSConstructorType' ? made.returnType.typeAnnotation : undefined;
    return type?.type === 'TSTypeReference' ? this.find(type.typeName.name, call?.file ?? file) : undefined;
  }

  // ---- members

  private collect(node: Node, file: SourceFile, members: Map<string, Member>): void {
    const above = this.heritage(node.superClass, file);
    if (above) this.collect(above.node, above.file, members);
    for (const one of node.body.body as Node[]) {
      const name = one.key?.name;
      const hidden = one.accessibility === 'private' || one.accessibility === 'protected' || one.static;
      if (!name || one.computed || hidden) continue;
      if (file.internal.has(one.start)) {
        members.delete(name);
        continue;
      }
      const getter = one.kind === 'get' ? one.value.returnType : undefined;
      const setter = one.kind === 'set' ? one.value.params[0].typeAnnotation : undefined;
      const field = one.type === 'PropertyDefinition' || one.type === 'TSPropertySignature';
      if (getter) {
        // A getter alone can't be written, but it tells what the setter takes and what the member starts with.
        members.set(name, { optional: true, initial: initialOf(one, node) });
      } else if (setter) {
        members.set(name, { kind: this.kindOf(setter.typeAnnotation, file), optional: true, initial: members.get(name)?.initial });
      } else if (field) {
        const type = one.typeAnnotation?.typeAnnotation;
        const kind = one.readonly ? undefined : type ? this.kindOf(type, file) : kindOfLiteral(one.value);
        members.set(name, { kind, optional: !!one.optional || !one.declare, initial: literal(one.value) });
      }
    }
  }

  private kindOf(type: Node | undefined, file: SourceFile): Kind | undefined {
    switch (type?.type) {
      case 'TSNumberKeyword': return { is: 'number' };
      case 'TSBooleanKeyword': return { is: 'boolean' };
      case 'TSStringKeyword': return { is: 'text' };
      case 'TSAnyKeyword': case 'TSUnknownKeyword': return { is: 'any' };
      case 'TSLiteralType': return typeof type.literal.value === 'string' ? { is: 'words', words: [type.literal.value] } : undefined;
      case 'TSParenthesizedType': return this.kindOf(type.typeAnnotation, file);
      case 'TSConstructorType': case 'TSTypeQuery': return { is: 'class' };
      case 'TSArrayType': return { is: 'list' };
      case 'TSTupleType': return { is: 'numbers', count: type.elementTypes.length };
      case 'TSIntersectionType': return (type.types as Node[]).map(one => this.kindOf(one, file)).find(one => one);
      case 'TSUnionType': return this.unionKind(type.types, file);
      case 'TSIndexedAccessType': return this.members(type.objectType.typeName?.name).get(type.indexType.literal?.value)?.kind;
      case 'TSTypeReference': return this.namedKind(type.typeName.name, file);
    }
    return undefined;
  }

  private unionKind(types: Node[], file: SourceFile): Kind | undefined {
    if (types.some(one => one.typeName?.name === 'Texture')) return { is: 'picture' };
    const kinds = types.flatMap(one => this.kindOf(one, file) ?? []);
    const words = kinds.flatMap(one => one.is === 'words' ? one.words : []);
    if (words.length && words.length === kinds.length) return { is: 'words', words };
    return kinds.every(one => one.is === kinds[0].is) ? kinds[0] : { is: 'any' };
  }

  private namedKind(name: string, file: SourceFile): Kind | undefined {
    if (name === 'SkinName') return { is: 'skin' };
    if (name === 'TextStyleName') return { is: 'style' };
    if (name === 'Layout') return { is: 'layout' };
    const found = this.find(name, file);
    if (found?.node.type === 'TSTypeAliasDeclaration') return this.kindOf(found.node.typeAnnotation, found.file);
    return this.descends(name, 'DisplayObject') ? { is: 'part', type: name } : undefined;
  }
}

function readSource(path: string): SourceFile {
  const text = readFileSync(path, 'utf8');
  const { program, comments } = parseSync(path, text) as unknown as { program: Node; comments: Node[] };
  const file: SourceFile = { path, time: statSync(path).mtimeMs, declarations: new Map(), imports: new Map(), classes: new Map(),
    internal: new Set() };
  for (const one of comments) {
    if (one.value.includes('@internal')) file.internal.add(one.end + text.slice(one.end).search(/\S/));
  }
  for (const statement of program.body as Node[]) {
    if (statement.type === 'ImportDeclaration') readImport(statement, file);
    const declared = /^Export(Named|Default)/.test(statement.type) ? statement.declaration : statement;
    const name = (declared?.id ?? declared?.declarations?.[0]?.id)?.name;
    if (!name) continue;
    const before = file.declarations.get(name);
    if (!before || before.type === 'TSInterfaceDeclaration') file.declarations.set(name, declared);
    if (declared.type !== 'ClassDeclaration') continue;
    file.classes.set(name, { name, file, abstract: !!declared.abstract, exported: declared !== statement,
      skins: skinsNamed(declared), states: statesNamed(declared), node: declared });
  }
  return file;
}

function readImport(statement: Node, file: SourceFile): void {
  if (!statement.source.value.startsWith('.')) return;
  const path = resolve(dirname(file.path), statement.source.value);
  for (const one of statement.specifiers as Node[]) {
    if (one.type === 'ImportSpecifier') file.imports.set(one.local.name, { name: one.imported.name, path });
  }
}

/** The literal behind a getter: `return this.x`, where x starts with one, or `return this.x ?? literal`. */
function initialOf(getter: Node, owner: Node): unknown {
  const answer = getter.value.body?.body[0]?.argument;
  if (answer?.type === 'LogicalExpression' && answer.operator === '??') return literal(answer.right);
  if (answer?.type !== 'MemberExpression' || answer.object.type !== 'ThisExpression') return undefined;
  return literal((owner.body.body as Node[]).find(one => one.type === 'PropertyDefinition' && one.key.name === answer.property.name)?.value);
}

const literal = (node: Node | null | undefined): unknown => node?.type === 'Literal' ? node.value : undefined;

function kindOfLiteral(node: Node | null | undefined): Kind | undefined {
  const value = literal(node);
  if (typeof value === 'number') return { is: 'number' };
  if (typeof value === 'boolean') return { is: 'boolean' };
  return typeof value === 'string' ? { is: 'text' } : undefined;
}

/** Every node below a node. */
function* walk(node: unknown): Generator<Node> {
  if (!node || typeof node !== 'object') return;
  if ('type' in node) yield node as Node;
  for (const one of Object.values(node)) if (typeof one === 'object') yield* walk(one);
}

function skinsNamed(declared: Node): string[] {
  const skins: string[] = [];
  for (const one of walk(declared.body)) {
    if (one.type !== 'AssignmentExpression' || one.left.type !== 'MemberExpression') continue;
    if (one.left.object.type !== 'ThisExpression' || one.left.property.name !== 'skinName') continue;
    const name = literal(one.right);
    skins.push(typeof name === 'string' ? name.slice(name.lastIndexOf('/') + 1) : '');
  }
  return skins;
}

function statesNamed(declared: Node): string[] {
  const own = (declared.body.body as Node[]).find(one => one.key?.name === 'ownStates');
  return [...walk(own?.value)].flatMap(one => one.type === 'Literal' && typeof one.value === 'string' ? [one.value] : []);
}
