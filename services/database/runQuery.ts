import type { DatabaseQuery, Filter, Order, QueryPage, StoredDocument } from '@/platform/database/Database';
import { getField } from './applyWrite';
import { compareValues, isEqual, isPlain, isSameKind } from './compareValues';

export function passes({ data }: Pick<StoredDocument, 'data'>, [field, operator, wanted]: Filter): boolean {
  const value = getField(data, field);
  if (value === undefined) return false;
  const compare = () => (isSameKind(value, wanted) ? compareValues(value, wanted) : Number.NaN);
  switch (operator) {
    case '==':
      return isEqual(value, wanted);
    case 'in':
      return Array.isArray(wanted) && wanted.some((item) => isEqual(value, item));
    case 'array-contains':
      return Array.isArray(value) && value.some((item) => isEqual(item, wanted));
    case '<':
      return compare() < 0;
    case '<=':
      return compare() <= 0;
    case '>':
      return compare() > 0;
    case '>=':
      return compare() >= 0;
  }
}

/** Like the hosted database, sorts by the field of a range filter if the query names no order. */
function getOrders({ orderBy = [], where = [] }: DatabaseQuery): readonly Order[] {
  const range = where.find(([, operator]) => /[<>]/.test(operator));
  return orderBy.length === 0 && range ? [[range[0], 'asc']] : orderBy;
}

/**
 * Like the hosted database, leaves out documents that lack a sorted field. It also leaves out those with a list or
 * map in its place: sorting compares them many times, and long ones would block the services.
 */
export function runQuery(documents: Iterable<StoredDocument>, query: DatabaseQuery): QueryPage {
  const orders = getOrders(query);
  const sortValues = ({ data }: StoredDocument) => orders.map(([field]) => getField(data, field));
  const lastDirection = orders.at(-1)?.[1] ?? 'asc';

  const comparePlaces = (a: { values: unknown[]; id: string }, b: { values: unknown[]; id: string }) => {
    for (const [index, [, direction]] of orders.entries()) {
      const order = compareValues(a.values[index], b.values[index]);
      if (order !== 0) return direction === 'asc' ? order : -order;
    }
    return (a.id < b.id ? -1 : a.id > b.id ? 1 : 0) * (lastDirection === 'asc' ? 1 : -1);
  };

  const { startAfter, limit, where = [] } = query;
  let rows = [];
  for (const document of documents) {
    const values = sortValues(document);
    if (values.every(isPlain) && where.every((filter) => passes(document, filter))) {
      rows.push({ document, values, id: document.id });
    }
  }
  rows.sort(comparePlaces);
  if (startAfter) rows = rows.filter((row) => comparePlaces(row, startAfter) > 0);
  if (limit !== undefined) rows = rows.slice(0, limit);
  const last = rows.at(-1);
  return {
    documents: rows.map(({ document }) => document),
    ...(last && { cursor: { values: last.values, id: last.id } }),
  };
}
