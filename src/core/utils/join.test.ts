import { expect, test } from 'vitest';
import { join, joined } from './join.ts';

class Base {
  open() { return 'open'; }
}
const seals = { showSeal: () => 'seal' };
const skins = { showSkin: () => 'skin' };

test('a class has the operations of all its files, and its own can call them', () => {
  class Heroes extends joined(Base, seals, skins) {
    all() { return [this.open(), this.showSeal(), this.showSkin()]; }
  }
  expect(new Heroes().all()).toEqual(['open', 'seal', 'skin']);
  expect('showSeal' in new Base()).toBe(false);
});

test('a name that two files offer is refused, by the compiler and when they are loaded', () => {
  // @ts-expect-error -- twice the same operation
  expect(() => joined(Base, seals, skins, { showSeal: () => 'another' })).toThrow('showSeal');
  // @ts-expect-error -- the class has it already
  expect(() => joined(Base, { open: () => 'another' })).toThrow('open');
  // @ts-expect-error -- two desks for one command
  expect(() => join({ 16000: 1 }, { 16004: 1 }, { 16000: 1 })).toThrow('16000');
  class Heroes extends joined(Base, seals) {
    // @ts-expect-error -- the class's own would hide the file's
    showSeal() { return 'another'; }
  }
  expect(Heroes).toBeDefined();
});
