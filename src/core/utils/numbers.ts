/** Amounts as the screens write them. */

/** At most so many decimals, without trailing zeros. */
export function toFixedNumber(value: number, decimals = 2): string {
  return Number.isInteger(value) ? `${value}` : `${Number(value.toFixed(decimals))}`;
}

/** A share of a base, cut off after so many decimals. */
export function convertNumAtBaseToStr(value: number, base: number, decimals: number): string {
  return `${Math.floor(value / base * 10 ** decimals) / 10 ** decimals}`;
}

const chineseUnits = ['', '万', '亿', '万亿', '亿亿'];
const latinUnits = ['', 'w', 'y', 'wy', 'yy'];

/** Amounts from a hundred thousand up, in units of ten thousand and with so many figures. */
export function convertToChineseUnits(amount: number, digits = 4, chinese = true): string {
  if (amount < 1e5) return `${amount}`;
  let unit = 0;
  for (; amount >= 1e4 && unit < 4; unit++) amount /= 1e4;
  const whole = `${Math.trunc(amount)}`.length;
  return toFixedNumber(amount, Math.max(0, digits - whole)) + (chinese ? chineseUnits : latinUnits)[unit];
}

const digitNames = [...'零一二三四五六七八九'];
const placeNames = ['', '十', '百', '千'];

/** A number below ten thousand in Chinese; "" for 0. */
export function SectionToChinese(section: number): string {
  let text = '';
  let afterZero = true;
  for (let place = 0; section > 0; place++, section = Math.floor(section / 10)) {
    const digit = section % 10;
    if (digit) text = digitNames[digit] + placeNames[place] + text;
    else if (!afterZero) text = digitNames[0] + text;
    afterZero = !digit;
  }
  return text === '一十' ? '十' : text;
}

/** A whole number in Chinese. */
export function numberToChinese(value: number): string {
  if (!value) return digitNames[0];
  let text = '';
  let short = false;
  for (let unit = 0; value > 0; unit++, value = Math.floor(value / 1e4)) {
    const section = value % 1e4;
    if (short) text = digitNames[0] + text;
    if (section) text = SectionToChinese(section) + chineseUnits[unit] + text;
    short = section > 0 && section < 1000;
  }
  return text;
}

/** A player's name with the number of his zone. */
export function getNameByZoneAndStr(zone: number, name: string): string {
  return `S${zone}.${name}`;
}
