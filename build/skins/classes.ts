/** What the game's classes offer to skins, read from their sources: so no table of components has to be kept. */
import { basename, dirname, relative } from 'node:path';
import { type ClassInfo, type Node, readSource, type SourceFile, timeOf } from './source.ts';

/**
 * What a member takes. Names of skins, text styles and pictures are checked; `part` is another part of the skin, by id;
 * `object` can't be written in a skin, but follow a member of the component.
 */
export type Kind =
  | { is: 'number' | 'boolean' | 'text' | 'any' | 'picture' | 'skin' | 'style' | 'class' | 'layout' | 'list' | 'object' }
  | { is: 'words'; words: string[] }
  | { is: 'numbers'; count: number }
  | { is: 'part'; type: string };

export interface Member {
  /** None of what only a getter answers, and of methods. */
  kind?: Kind;
  readonly?: boolean;
  /** Private to the class: skins can't set it, but their parts become such members too. */
  hidden?: boolean;
  /** `declare x?: T`: the member may be a part of the skin; without the question mark it must be one. */
  declared?: boolean;
  required?: boolean;
}

interface Declared {
  node: Node;
  file: SourceFile;
}

export class Classes {
  private readonly files = new Map<string, SourceFile>();
  private readonly byName = new Map<string, ClassInfo>();
  private readonly known = new Map<string, Map<string, Member>>();
  private chains = new Map<string, ClassInfo[]>();

  /** Takes in these source files, and no others; answers whether anything has changed since the last time. */
  read(paths: string[]): boolean {
    const gone = [...this.files.keys()].filter(path => !paths.includes(path));
    for (const path of gone) this.files.delete(path);
    const changed = paths.filter(path => this.files.get(path)?.time !== timeOf(path));
    if (!gone.length && !changed.length) return false;
    for (const path of changed) this.files.set(path, readSource(path));
    for (const one of [this.known, this.chains, this.byName]) one.clear();
    for (const file of this.files.values()) {
      for (const one of file.classes.values()) if (one.exported || !this.byName.has(one.name)) this.byName.set(one.name, one);
    }
    return true;
  }

  get(name: string): ClassInfo | undefined {
    return this.byName.get(name);
  }

  get all(): Iterable<ClassInfo> {
    return this.byName.values();
  }

  /** What a skin can have as a tag. */
  isComponent(name: string): boolean {
    return !!this.get(name)?.exported && !this.get(name)!.abstract && this.descends(name, 'DisplayObject');
  }

  /** Whether the plate at a room's door, its index.ts, makes a class known to the game. */
  private isPublished(name: string): boolean {
    return this.passing('index.ts').some(one => this.passed(one).includes(name));
  }

  /** Whether a skin of these classes finds another one. What comes with the screens of a room is there for these screens only. */
  isThere(name: string, hosts: string[]): boolean {
    if (this.isPublished(name)) return true;
    const door = this.passing('screens.ts').find(one => this.passed(one).includes(name));
    const isWithin = ({ path }: SourceFile) => !relative(dirname(door!.path), path).startsWith('..');
    return !!door && hosts.every(one => !this.isPublished(one) && isWithin(this.get(one)?.file ?? door));
  }

  /** The files through which the rooms' screens come, each with the names of its classes. */
  get doors(): { path: string; classes: string[] }[] {
    return this.passing('screens.ts').map(one => ({ path: one.path, classes: this.passed(one) }));
  }

  private passing(name: string): SourceFile[] {
    return [...this.files.values()].filter(({ path }) => basename(path) === name);
  }

  private passed({ passes }: SourceFile): string[] {
    return passes.flatMap(({ name, path }) => name === '*' ? [...this.files.get(path)?.classes.keys() ?? []] : name);
  }

  /** A class and those that it extends, itself first. */
  chain(name: string): ClassInfo[] {
    let chain = this.chains.get(name);
    if (chain) return chain;
    const info = this.byName.get(name);
    const above = info && this.heritage(info.node.superClass, info.file).find(({ node }) => node.type === 'ClassDeclaration');
    chain = info ? [info, ...above ? this.chain(above.node.id.name) : []] : [];
    this.chains.set(name, chain);
    return chain;
  }

  descends(name: string, from: string): boolean {
    return this.chain(name).some(one => one.name === from);
  }

  /** The members of a class or an interface, inherited ones included. */
  members(name: string): Map<string, Member> {
    const known = this.known.get(name);
    if (known) return known;
    const members = new Map<string, Member>();
    this.known.set(name, members);
    const found = this.byName.get(name) ?? this.interface(name);
    if (found) this.collect(found.node, found.file, members);
    return members;
  }

  private interface(name: string): Declared | undefined {
    for (const file of this.files.values()) if (file.interfaces.has(name)) return { node: file.interfaces.get(name)!, file };
    return undefined;
  }

  private find(name: string, file: SourceFile): Declared | undefined {
    const node = file.declarations.get(name) ?? file.interfaces.get(name);
    if (node) return { node, file };
    const from = file.imports.get(name);
    const source = from && this.files.get(from.path);
    return source ? this.find(from.name, source) : this.byName.get(name);
  }

  /** What a class extends: a class by name, the types that a cast gives, or what a function that makes classes returns. */
  private heritage(node: Node | undefined, file: SourceFile): Declared[] {
    switch (node?.type) {
      case 'Identifier': {
        const found = this.find(node.name, file);
        if (found?.node.type === 'VariableDeclaration') return this.heritage(found.node.declarations[0].init, found.file);
        return found ? [found] : [];
      }
      case 'ParenthesizedExpression': return this.heritage(node.expression, file);
      case 'TSAsExpression': return this.made(node.typeAnnotation, file);
      case 'CallExpression': {
        const maker = this.find(node.callee.name, file);
        return maker ? this.made(maker.node.returnType?.typeAnnotation, maker.file) : [];
      }
    }
    return [];
  }

  /** What `new () => A & B` makes. */
  private made(type: Node | undefined, file: SourceFile): Declared[] {
    if (type?.type !== 'TSConstructorType') return [];
    const one = type.returnType.typeAnnotation;
    const types: Node[] = one.type === 'TSIntersectionType' ? one.types : [one];
    return types.flatMap(({ typeName }) => this.find(typeName?.name, file) ?? []);
  }

  // ---- members

  private collect(node: Node, file: SourceFile, members: Map<string, Member>): void {
    const above = (node.extends as Node[] ?? []).map(one => this.find(one.expression.name, file));
    for (const one of [...this.heritage(node.superClass, file), ...above]) if (one?.node.body) this.collect(one.node, one.file, members);
    for (const one of (node.body.body as Node[]).flatMap(withParameters)) {
      const name = one.key?.name;
      if (!name || one.computed || one.static || one.kind === 'constructor') continue;
      const hidden = file.internal.has(one.start) || /private|protected/.test(one.accessibility);
      members.set(name, { ...this.member(one, file), hidden });
    }
  }

  private member(one: Node, file: SourceFile): Member {
    const object: Kind = { is: 'object' };
    if (one.kind === 'set') return { kind: this.kindOf(one.value.params[0].typeAnnotation?.typeAnnotation, file) ?? object };
    if (!/^(PropertyDefinition|TSPropertySignature)$/.test(one.type)) return {};
    const type = one.typeAnnotation?.typeAnnotation;
    const kind = (type ? this.kindOf(type, file) : kindOfLiteral(one.value)) ?? object;
    const declared = (one.declare || one.definite) && !one.readonly;
    return { kind, readonly: one.readonly, declared, required: declared && !one.optional };
  }

  private kindOf(type: Node | undefined, file: SourceFile): Kind | undefined {
    switch (type?.type) {
      case 'TSNumberKeyword': return { is: 'number' };
      case 'TSBooleanKeyword': return { is: 'boolean' };
      case 'TSStringKeyword': return { is: 'text' };
      case 'TSAnyKeyword': case 'TSUnknownKeyword': return { is: 'any' };
      case 'TSLiteralType': return typeof type.literal.value === 'string' ? { is: 'words', words: [type.literal.value] } : undefined;
      case 'TSParenthesizedType': case 'TSTypeOperator': return this.kindOf(type.typeAnnotation, file);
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
    if (file.generics.has(name)) return { is: 'any' };
    const found = this.find(name, file);
    if (found?.node.type === 'TSTypeAliasDeclaration') return this.kindOf(found.node.typeAnnotation, found.file);
    return this.descends(name, 'DisplayObject') ? { is: 'part', type: name } : undefined;
  }
}

/** A constructor, and the members that it declares in its parameters. */
function withParameters(one: Node): Node[] {
  const declared = one.kind === 'constructor' ? (one.value.params as Node[]).filter(({ type }) => type === 'TSParameterProperty') : [];
  return [one, ...declared.map(({ parameter, ...given }) => {
    const { left: key = parameter, right: value } = parameter;
    return { ...given, type: 'PropertyDefinition', key, value, typeAnnotation: key.typeAnnotation } as Node;
  })];
}

function kindOfLiteral(node: Node | null | undefined): Kind | undefined {
  const value = node?.type === 'Literal' ? node.value : undefined;
  if (typeof value === 'number') return { is: 'number' };
  if (typeof value === 'boolean') return { is: 'boolean' };
  return typeof value === 'string' ? { is: 'text' } : undefined;
}
