import { box, change, circle, fill, star, still, toLottie } from '@/ui/animations/lottieParts';

const SIZE = 300;
const FRAMES = 180;
const OPENS = 30;
const OPEN = 90;

const WARM = fill(1, 0.874, 0.525);
const PURPLE = fill(0.682, 0.584, 1);
const BLUE = fill(0.149, 0.58, 1);

const DOOR = { width: 104, height: 176 };
const LEFT = 150 - DOOR.width / 2;

/** The door, hinged on its left edge. */
const leaf = {
  position: still([LEFT, 150, 0]),
  anchor: [-DOOR.width / 2, 0, 0],
  scale: change([OPENS, [100, 100, 100]], [OPEN, [16, 106, 100]]),
  shapes: [box(DOOR.width, DOOR.height, 10), PURPLE],
};

const knob = {
  position: change([OPENS, [LEFT + 88, 154, 0]], [OPEN, [LEFT + 13, 156, 0]]),
  shapes: [circle(9), WARM],
};

const room = { position: still([150, 150, 0]), shapes: [box(DOOR.width, DOOR.height, 10), WARM] };
const frame = {
  position: still([150, 150, 0]),
  shapes: [box(DOOR.width + 16, DOOR.height + 16, 16), fill(0.18, 0.18, 0.204)],
};
const glow = {
  position: still([150, 150, 0]),
  scale: change([OPENS, [20, 20, 100]], [OPEN + 20, [100, 100, 100]]),
  opacity: change([OPENS, 0], [OPEN, 22], [FRAMES, 14]),
  shapes: [circle(290), WARM],
};

/** A note that flies out of the room. */
const note = (start: number, to: [number, number], color: ReturnType<typeof fill>) => {
  const fly = {
    turn: change([start, -20], [start + 80, 14]),
    opacity: change([start, 0], [start + 15, 100], [start + 60, 100], [start + 80, 0]),
  };
  const path = (x: number, y: number) =>
    change([start, [150 + x, 150 + y, 0]], [start + 80, [to[0] + x, to[1] + y, 0]]);
  return [
    { ...fly, position: path(0, 0), shapes: [circle(17), color] },
    { ...fly, position: path(7, -16), shapes: [box(4, 34, 2), color] },
  ];
};

const spark = (start: number, x: number, y: number) => ({
  position: still([x, y, 0]),
  scale: change([start, [0, 0, 100]], [start + 20, [100, 100, 100]], [start + 50, [0, 0, 100]]),
  shapes: [star(9), WARM],
});

export const openingDoor = toLottie(SIZE, FRAMES, [
  ...note(62, [238, 66], BLUE),
  ...note(78, [64, 92], PURPLE),
  ...note(92, [226, 214], PURPLE),
  spark(70, 52, 196),
  spark(88, 250, 132),
  spark(100, 92, 44),
  knob,
  leaf,
  room,
  frame,
  glow,
]);
