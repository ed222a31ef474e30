/*
 * Fake font pieces are noted under one family, and their status is moved by hand to see when
 * hasLetters holds a text back.
 */
import { expect, test } from 'vitest';
import { hasLetters, notePiece, waitForPieces } from './pieces.ts';

/** A piece that comes, or fails, when it is told to. */
function pieceOf(range: string) {
  const piece = { status: 'unloaded', load: () => Promise.resolve(piece.status = 'loading') };
  notePiece('Brush', piece as unknown as FontFace, range);
  return piece;
}

test('a text waits for the pieces that hold its letters, unless they can not be had, or the line is slow', () => {
  // 一 is U+4e00, in the first piece; 丁 (U+4e01) and 万 (U+4e07) lie in the second, on either side
  // of its gap.
  const [first, second] = [pieceOf('U+4e00'), pieceOf('U+4e01-4e03, U+4e07')];
  expect(hasLetters('Brush, serif', '一万')).toBe(false);
  expect([first.status, second.status]).toEqual(['loading', 'loading']);
  first.status = 'loaded';
  expect(hasLetters('Brush, serif', '一')).toBe(true);
  expect(hasLetters('Brush, serif', '一丁')).toBe(false);
  waitForPieces(false);
  expect(hasLetters('Brush, serif', '一丁')).toBe(true);
  // Patience is shared by the module, so it comes back before the failed piece is tried.
  waitForPieces(true);
  second.status = 'error';
  expect(hasLetters('Brush, serif', '一丁')).toBe(true);
  expect(hasLetters('', '丁')).toBe(true);
});
