const SIZE = 20_000;

/** Fixed work of the kinds that a list needs: objects, strings, maps and a sort. */
function fixedWork(): number {
  const records = [];
  for (let i = 0; i < SIZE; i++) records.push({ id: (i * 7919) % SIZE, name: `name ${i % 5000}` });
  const groups = new Map<string, number>();
  for (const { id, name } of records) groups.set(name, (groups.get(name) ?? 0) + id);
  records.sort((a, b) => a.id - b.id);
  return groups.size + records.length;
}

/** Median time in milliseconds. Measured times are divided by it, because machines differ in speed and load. */
export function timeFixedWork(): number {
  const times = Array.from({ length: 31 }, () => {
    const started = performance.now();
    fixedWork();
    return performance.now() - started;
  });
  return times.sort((a, b) => a - b)[times.length >> 1]!;
}
