/** A 64-bit id or amount: a signed high and an unsigned low word, since numbers here are exact only up to 2^53. */
export class int64 {
  constructor(private m_highInt: number, private m_lowInt: number) {}

  get highInt(): number {
    return this.m_highInt;
  }

  get lowInt(): number {
    return this.m_lowInt;
  }

  get dataNum(): number {
    return this.m_highInt * 0x100000000 + this.m_lowInt;
  }

  set dataNum(value: number) {
    this.m_highInt = Math.floor(value / 0x100000000);
    this.m_lowInt = value - this.m_highInt * 0x100000000;
  }

  /** In decimal digits, exact at any size: so lists and tables are keyed, and links name records. */
  get dataStr(): string {
    return Number.isSafeInteger(this.dataNum) ? String(this.dataNum) : String((BigInt(this.m_highInt) << 32n) + BigInt(this.m_lowInt));
  }
  set dataStr(digits: string) {
    const value = BigInt.asIntN(64, BigInt(digits));
    this.m_highInt = Number(value >> 32n);
    this.m_lowInt = Number(value & 0xffffffffn);
  }

  isEqual(other: int64): boolean {
    return this.m_lowInt === other.m_lowInt && this.m_highInt === other.m_highInt;
  }

  /** Compares with a number or with decimal digits; `isEqualNum('0')` asks whether an id is empty. */
  isEqualNum(value: number | string): boolean {
    return typeof value === 'string' ? this.dataStr === value : this.dataNum === value;
  }
}
