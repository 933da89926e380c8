export type Point = readonly [x: number, y: number];

/** Closed outlines, filled by the non-zero winding rule: one in the opposite direction cuts a hole. */
export type Shape = Point[][];

export const polygon = (...points: Point[]): Shape => [points];

export const rectangle = (x: number, y: number, width: number, height: number) =>
  polygon([x, y], [x + width, y], [x + width, y + height], [x, y + height]);

export const reversed = (shape: Shape): Shape => shape.map((outline) => [...outline].reverse());

/** The border of a rectangle, drawn inwards. */
export const frame = (x: number, y: number, width: number, height: number, thickness: number): Shape => [
  ...rectangle(x, y, width, height),
  ...reversed(rectangle(x + thickness, y + thickness, width - 2 * thickness, height - 2 * thickness)),
];

/** An ellipse, or a part of it: `from` and `to` are turns, clockwise from the right, so 0.5 to 1 is the upper half. */
export function ellipse(x: number, y: number, radiusX: number, radiusY = radiusX, from = 0, to = 1): Shape {
  const steps = 48;
  return [
    Array.from({ length: steps + 1 }, (_, step): Point => {
      const angle = (from + ((to - from) * step) / steps) * 2 * Math.PI;
      return [x + radiusX * Math.cos(angle), y + radiusY * Math.sin(angle)];
    }),
  ];
}

export const ring = (x: number, y: number, radius: number, thickness: number): Shape => [
  ...ellipse(x, y, radius),
  ...reversed(ellipse(x, y, radius - thickness)),
];

/** The area below a curve, down to `bottom`. */
export function ground(width: number, bottom: number, heightAt: (x: number) => number): Shape {
  const line = Array.from({ length: 61 }, (_, step): Point => {
    const x = (width * step) / 60;
    return [x, heightAt(x)];
  });
  return [[...line, [width, bottom], [0, bottom]]];
}

/** A smooth closed curve through the points (a Catmull-Rom spline). */
export function curved(...points: Point[]): Shape {
  const at = (index: number) => points[(index + points.length) % points.length]!;
  return [
    points.flatMap((_, index) => {
      const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
      return Array.from({ length: 8 }, (__, step): Point => {
        const t = step / 8;
        const along = (axis: 0 | 1) =>
          from[axis] +
          0.5 *
            t *
            (to[axis] -
              before[axis] +
              t *
                (2 * before[axis] -
                  5 * from[axis] +
                  4 * to[axis] -
                  after[axis] +
                  t * (3 * (from[axis] - to[axis]) + after[axis] - before[axis])));
        return [along(0), along(1)];
      });
    }),
  ];
}
