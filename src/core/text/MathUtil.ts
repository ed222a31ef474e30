/** Angles in degrees, distances, and chance. */
import type { PosData } from '../utils/geometry.ts';

export function getAngle(radians: number): number {
  return 180 * radians / Math.PI;
}

/** The direction from one point to another, in radians. */
export function getRadian2(x1: number, y1: number, x2: number, y2: number): number {
  return Math.atan2(y2 - y1, x2 - x1);
}

export function getRotation(x1: number, y1: number, x2: number, y2: number, offset = 0): number {
  return getAngle(getRadian2(x1, y1, x2, y2)) + offset;
}

/** Where one gets in a direction. */
export function getDirMove(angle: number, distance: number, point: PosData = { x: 0, y: 0 }): PosData {
  const radians = angle * Math.PI / 180;
  return Object.assign(point, { x: Math.cos(radians) * distance, y: Math.sin(radians) * distance });
}

export function getDistance(x1: number, y1: number, x2: number, y2: number): number {
  return Math.sqrt((x2 - x1) ** 2 + (y2 - y1) ** 2);
}

/** True about so many times in a hundred. */
export function getRanSuccess(chance: number): boolean {
  return Math.floor(100 * Math.random()) <= chance;
}

/** A whole number below the given one; odd ones are negative. */
export function getRandomValue(below: number): number {
  const value = Math.floor(Math.random() * below);
  return value % 2 ? -value : value;
}

/** A multiple of the step between two numbers, both included. */
export function randomBetweenTwoNumbers(a: number, b = 0, step = 1): number {
  const [low, high] = a > b ? [b, a] : [a, b];
  return floor(low + Math.random() * (high - low + step), step);
}

/** Down to a multiple of the step. */
export function floor(value: number, step = 1): number {
  return Math.floor(value / step) * step;
}

/** 0 for what is no number. */
export function getNumber(value: unknown): number {
  return Number(value) || 0;
}

export function getValSection(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}

/** The place in a cycle that counts from 1: its end stays the end. */
export function modVlaue(value: number, length: number): number {
  return value && !(value % length) ? length : value % length;
}

/** At most so many decimals. */
export function formateRate(value: number, decimals: number): string {
  const own = `${value}`.split('.')[1]?.length;
  return own ? value.toFixed(Math.min(own, decimals)) : `${value}`;
}
