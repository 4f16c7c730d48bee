export function report(what: string, result: number, unit: string, budget?: number): void {
  const value = `${Number(result.toFixed(2))} ${unit}`;
  const verdict =
    budget === undefined ? '' : `${result <= budget ? 'within' : 'OVER'} the budget of ${budget} ${unit}`;
  console.log(`${what.padEnd(52)} ${value.padStart(14)}   ${verdict}`);
}

export const median = (values: readonly number[]): number =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
