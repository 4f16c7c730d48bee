import { type FieldOperation, isFieldOperation } from '../database/fieldOperations';
import { ServiceError } from '../ServiceError';

const DATE = '$date';
const OPERATION = '$operation';
const ESCAPED = '$plain';

/** Encodes dates and field operations as tagged objects. `undefined` is refused, as by the hosted database. */
export function encodeWire(value: unknown): unknown {
  if (value === undefined) throw new ServiceError('invalid-argument', 'Unsupported field value: undefined');
  if (value instanceof Date) return { [DATE]: value.getTime() };
  if (isFieldOperation(value)) {
    return {
      [OPERATION]: 'items' in value ? { ...value, items: value.items.map(encodeWire) } : { ...value },
    };
  }
  if (Array.isArray(value)) return value.map(encodeWire);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.fromEntries(Object.entries(value).map(([key, field]) => [key, encodeWire(field)]));
  return Object.keys(fields).some((key) => key.startsWith('$')) ? { [ESCAPED]: fields } : fields;
}

/** Only the services pass `readOperation`, because only they receive field operations. */
export function decodeWire(value: unknown, readOperation?: (operation: FieldOperation) => unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => decodeWire(item, readOperation));
  if (typeof value !== 'object' || value === null) return value;
  const record = value as Record<string, unknown>;
  if (typeof record[DATE] === 'number') return new Date(record[DATE]);
  const operation = record[OPERATION] as (FieldOperation & { items?: unknown[] }) | undefined;
  if (operation && readOperation) {
    return readOperation(
      Array.isArray(operation.items)
        ? ({ ...operation, items: operation.items.map((item) => decodeWire(item)) } as FieldOperation)
        : operation,
    );
  }
  const fields = (record[ESCAPED] as Record<string, unknown> | undefined) ?? record;
  return Object.fromEntries(
    Object.entries(fields).map(([key, field]) => [key, decodeWire(field, readOperation)]),
  );
}
