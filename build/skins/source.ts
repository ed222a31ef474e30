/** Reads a TypeScript file: what it declares, imports and exports. */
import { readFileSync, statSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { parseSync } from 'vite';

/** A node of the syntax tree. */
export interface Node {
  type: string;
  start: number;
  end: number;
  [key: string]: any;
}

export interface ClassInfo {
  name: string;
  file: SourceFile;
  node: Node;
  abstract: boolean;
  exported: boolean;
  /** What it names as its own skin, `this.skinName = 'X'`; an empty text where the name is computed. */
  skins: string[];
  /** Words that it hands to the class above it, or answers as its skin: some are names of skins. */
  given: string[];
  /** The states that it is in by itself: the names in `ownStates()`. */
  states: string[];
}

export interface SourceFile {
  path: string;
  /** When it was changed last. */
  time: number;
  declarations: Map<string, Node>;
  /** Apart, since a class may have an interface of its own name. */
  interfaces: Map<string, Node>;
  classes: Map<string, ClassInfo>;
  imports: Map<string, { name: string; path: string }>;
  /** Names that it passes on from other files; `*` from these files everything. */
  passes: { name: string; path: string }[];
  /** Names of type parameters: these stand for anything. */
  generics: Set<string>;
  /** Starts of the members that are marked as internal. */
  internal: Set<number>;
}

export const timeOf = (path: string) => statSync(path).mtimeMs;

export function readSource(path: string): SourceFile {
  const text = readFileSync(path, 'utf8');
  const { program, comments } = parseSync(path, text) as unknown as { program: Node; comments: Node[] };
  const file: SourceFile = { path, time: timeOf(path), declarations: new Map(), interfaces: new Map(), classes: new Map(),
    imports: new Map(), passes: [], generics: new Set(), internal: new Set() };
  for (const one of comments) {
    if (one.value.includes('@internal')) file.internal.add(one.end + text.slice(one.end).search(/\S/));
  }
  for (const statement of program.body as Node[]) {
    if (statement.source?.value.startsWith('.')) readPassage(statement, resolve(dirname(path), statement.source.value), file);
    const exported = !!statement.declaration;
    const declared: Node = statement.declaration ?? statement;
    const name = (declared.id ?? declared.declarations?.[0]?.id)?.name;
    if (!name) continue;
    (declared.type === 'TSInterfaceDeclaration' ? file.interfaces : file.declarations).set(name, declared);
    if (declared.type !== 'ClassDeclaration') continue;
    for (const one of declared.typeParameters?.params ?? []) file.generics.add(one.name.name);
    const own = text.slice(declared.start, declared.end);
    file.classes.set(name, { name, file, node: declared, abstract: !!declared.abstract, exported,
      skins: skinsNamed(own), given: givenWords(own), states: statesNamed(declared, text) });
  }
  return file;
}

/** Names that come from another file. */
function readPassage(statement: Node, path: string, file: SourceFile): void {
  if (statement.type === 'ExportAllDeclaration') file.passes.push({ name: '*', path });
  for (const one of statement.specifiers as Node[] ?? []) {
    if (one.type === 'ImportSpecifier') file.imports.set(one.local.name, { name: one.imported.name, path });
    if (one.type === 'ExportSpecifier') file.passes.push({ name: one.exported.name, path });
  }
}

function skinsNamed(text: string): string[] {
  return [...text.matchAll(/this\.skinName\s*=(?!=)\s*(?:'([^']*)'\s*;)?/g)].map(([, name = '']) => name.slice(name.lastIndexOf('/') + 1));
}

function givenWords(text: string): string[] {
  const calls = [...text.matchAll(/\bsuper\(([^;]*)\);|getSkinName\(\)[^{]*\{\s*return ([^;]*);/g)].map(([, ...parts]) => parts.join(''));
  return calls.flatMap(call => [...call.matchAll(/'(?:[\w/]*\/)?(\w+)'/g)].map(([, name]) => name));
}

function statesNamed(declared: Node, text: string): string[] {
  const own = (declared.body.body as Node[]).find(one => one.key?.name === 'ownStates');
  return own ? [...text.slice(own.start, own.end).matchAll(/'(\w+)'/g)].map(([, name]) => name) : [];
}
