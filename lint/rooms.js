/**
 * Imports point down: engine, then core, then net and res, then ui, then features, then the files in src/ itself. And what comes with
 * the city or the features calls no contest and no event by `g`: these come later.
 */
import { readFileSync } from 'node:fs';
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

const eventDoors = readFileSync(resolve(source, 'eventRooms.ts'), 'utf8').match(/features[^']*index\.ts/g).map(path => resolve(source, path));
/** Whose screens come after them too. */
const eventRooms = [...eventDoors.map(dirname), resolve(source, 'features/events'), resolve(source, 'features/contests')];
const eventCtrls = new Set(eventDoors.flatMap(path => readFileSync(path, 'utf8').match(/\b\w+Ctrl\b/g)));

const waiting = {
  create({ filename, report }) {
    if (room(filename) === '..' || filename.endsWith('.test.ts') || eventRooms.some(one => filename.startsWith(one))) return {};
    return {
      MemberExpression(node) {
        const name = node.property.name;
        if (node.object.name === 'g' && eventCtrls.has(name)) report({ node, message: `${name} comes later: use tell, ask or way` });
      },
    };
  },
};

export default { meta: { name: 'rooms' }, rules: { down, waiting } };
