/** Symbols that the icon set lacks, in its manner: one colour, in a square of 512, with gaps for lines. */

const way = (line: string) => `<path fill-rule="evenodd" d="${line}"/>`;
const mirrored = (body: string) => body + `<g transform="translate(512) scale(-1 1)">${body}</g>`;

/** A bowl of two plates over a band, with flaps for the neck. */
const helmet = mirrored(way('M146,286 C146,196 186,140 246,130 V286Z') + way('M112,372 Q146,384 184,386 L194,484 Q130,488 80,462Z'))
  + way('M118,300 Q256,330 394,300 L402,346 Q256,380 110,346Z');

export const shapes: Record<string, string> = {
  /** Who holds it may command: a plate with 令 on it, hung on a cord. */
  'order-token': way('M256,16 C286,16 306,38 304,62 C340,50 384,70 388,112 C424,124 436,160 420,190 L398,206 V408 L256,498 L114,408 V206 L92,190 C76,160 88,124 124,112 C128,70 172,50 208,62 C206,38 226,16 256,16Z'
    + 'M256,46 a20,20 0 1 0 .1,0Z M256,134 L372,236 350,262 256,180 162,262 140,236Z M214,246 H298 V272 H214Z M168,292 H346 V318 L304,368 282,350 306,318 H168Z M226,346 L300,418 278,440 204,368Z'),
  /** A round shrine under a spire. */
  stupa: way('M84,448 H428 V492 H84Z') + way('M122,396 H390 V434 H122Z') + way('M150,382 C146,286 184,246 256,240 C328,246 366,286 362,382 H292 V334 A36,36 0 0 0 220,334 V382Z')
    + way('M112,214 Q176,206 206,166 H306 Q336,206 400,214 L384,234 Q256,214 128,234Z') + way('M208,130 H304 L298,154 H214Z') + way('M220,98 H292 L288,120 H224Z') + way('M256,16 L282,88 H230Z'),
  'plumed-helmet': helmet + way('M256,8 C316,28 346,84 330,140 C306,112 284,106 268,118 H244 C228,106 206,112 182,140 C166,84 196,28 256,8Z'),
  'winged-helmet': helmet + way('M256,52 L276,118 H236Z')
    + mirrored(way('M130,284 C66,246 34,166 44,64 C72,116 92,132 112,142 C104,116 104,92 112,70 C126,118 148,142 166,166 C142,200 132,240 130,284Z')),
  'antlered-helmet': helmet + way('M256,70 L274,118 H238Z')
    + mirrored(way('M170,160 C120,132 84,88 72,16 L104,62 118,26 134,90 164,70 162,112 C172,124 186,132 204,136Z M130,284 C112,256 106,226 112,190 L142,214Z')),
  /** An emperor's: beads hang from its board. */
  'bead-crown': way('M72,84 H440 L472,136 H40Z') + way('M176,152 H336 L346,252 H166Z') + way('M134,268 H378 V322 H134Z')
    + mirrored([0, 1].map(row => [0, 1, 2, 3].map(bead => `<circle cx="${66 + row * 46}" cy="${166 + bead * 40}" r="${16}"/>`).join('')).join('') + way('M144,338 H172 V440 L158,484 144,440Z')),
  /** Long tail feathers on a circlet. */
  'feather-crown': way('M150,344 Q256,378 362,344 L374,418 Q256,456 138,418Z') + way('M158,326 L182,222 222,282 256,178 290,282 330,222 354,326 Q256,356 158,326Z')
    + mirrored(way('M192,206 C178,104 108,30 14,44 C34,56 48,66 58,78 C44,80 34,84 24,92 C92,98 142,152 164,240Z')),
  /** An old coin with a square hole, and four characters around it. */
  'square-coin': way('M256,18 a238,238 0 1 0 .1,0Z M256,50 a206,206 0 1 0 .1,0Z M256,64 a192,192 0 1 0 .1,0Z M182,182 H330 V330 H182Z M196,196 H316 V316 H196Z M212,212 H300 V300 H212Z'
    + 'M212,84 H226 V166 H212Z M236,84 H302 V96 H236Z M236,106 H302 V166 H236Z M250,118 H288 V126 H250Z M250,138 H288 V154 H250Z'
    + 'M210,344 H302 V356 H210Z M250,364 H262 V430 H250Z M214,368 H240 V380 H214Z M272,368 H298 V380 H272Z M222,394 H242 V406 H222Z M270,394 H290 V406 H270Z'
    + 'M84,212 H168 V224 H84Z M120,234 H132 V300 H120Z M92,246 H112 V258 H92Z M140,246 H160 V258 H140Z M88,276 H112 V288 H88Z M140,276 H164 V288 H140Z'
    + 'M344,212 H428 V224 H344Z M344,288 H428 V300 H344Z M380,232 H392 V280 H380Z M352,240 H370 V272 H352Z M402,240 H420 V272 H402Z'),
};
