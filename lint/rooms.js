/** Imports point down: engine, then core, then net and res, then ui, then features, then the files in src/ itself. */
import { dirname, relative, resolve } from 'node:path';

const floors = { engine: 0, core: 1, net: 2, res: 2, ui: 3, features: 4 };
const source = resolve(import.meta.dirname, '../src');
const room = file => relative(source, file).split(/[\\/]/)[0];
const floor = name => floors[name] ?? 5;

const down = {
  create(context) {
    // A test may have the whole game around what it tests.
    if (room(context.filename) === '..' || context.filename.endsWith('.test.ts')) return {};
    const check = node => {
      if (!node.source?.value?.startsWith?.('.') || node.importKind === 'type' || node.exportKind === 'type') return;
      const from = room(context.filename);
      const to = room(resolve(dirname(context.filename), node.source.value));
      if (floor(to) > floor(from)) context.report({ node, message: `${from} can't import ${to}, which stands above it` });
    };
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};

export default { meta: { name: 'rooms' }, rules: { down } };
