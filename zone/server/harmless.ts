/** What came from outside, for the terminal: codes that would steer it show as their numbers. Lines stay lines. */
export const harmless = (text: string): string =>
  text.replace(/[^\P{C}\n]/gu, sign => `\\u{${sign.codePointAt(0)!.toString(16)}}`);
