/** Points, sizes and boxes, as modules hand them to each other; y grows downwards. */

export class PosData {
  constructor(public x = 0, public y = 0) {}
}

export class SizeData {
  constructor(public width = 0, public height = 0) {}
}

export class RectData {
  constructor(public orgX = 0, public orgY = 0, public width = 0, public height = 0) {}
}
