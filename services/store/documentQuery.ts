import { isRecord } from '@/lib/json';
import { asCount, asFlag, asList, asObject, asText, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { findField } from './searchFields';

type Value = string | number | null;

export interface SqlPart {
  sql: string;
  values: Value[];
}

export interface DocumentQuery {
  condition: SqlPart;
  order: string;
  skip: number;
  limit: number;
}

const defaultLimit = 50;

/** A missing field counts as null: "$ne" null is false for it, "$nin" true. */
function compare(name: string, operator: string, operand: unknown): SqlPart {
  const { column, toValue } = findField(name);
  const toSql = (value: unknown): Value => (value === null ? null : toValue(value));
  const listOf = () => JSON.stringify(asList(operand).map(toSql));
  switch (operator) {
    case '$eq':
      // An index serves "=", and not "IS".
      return operand === null
        ? { sql: `${column} IS NULL`, values: [] }
        : { sql: `${column} = ?`, values: [toValue(operand)] };
    case '$ne':
      return { sql: `${column} IS NOT ?`, values: [toSql(operand)] };
    case '$gt':
      return { sql: `${column} > ?`, values: [toValue(operand)] };
    case '$lte':
      return { sql: `${column} <= ?`, values: [toValue(operand)] };
    case '$in':
      return { sql: `${column} IN (SELECT value FROM json_each(?))`, values: [listOf()] };
    case '$nin':
      return {
        sql: `(${column} IS NULL OR ${column} NOT IN (SELECT value FROM json_each(?)))`,
        values: [listOf()],
      };
    case '$exists':
      return { sql: `${column} IS ${asFlag(operand) ? 'NOT ' : ''}NULL`, values: [] };
    default:
      throw new ServiceError('qi-bad-request');
  }
}

const conditionsOf = (name: string, condition: unknown): SqlPart[] =>
  isRecord(condition)
    ? Object.entries(condition).map(([operator, operand]) => compare(name, operator, operand))
    : [compare(name, '$eq', condition)];

export const joinConditions = (parts: readonly SqlPart[]): SqlPart => ({
  sql: ['TRUE', ...parts.map(({ sql }) => sql)].join(' AND '),
  values: parts.flatMap(({ values }) => values),
});

function sortTerm(text: string): string {
  const [name, direction = '1'] = text.split(':');
  if (direction !== '1' && direction !== '-1') throw new ServiceError('qi-bad-request');
  const { column } = findField(name);
  // For the order of the ids SQLite would read the records of all accounts. The "+" keeps it from that.
  return `${column === 'id' ? '+id' : column} ${direction === '1' ? 'ASC' : 'DESC'}`;
}

/** Reads the body of a search: `query`, `sort` ("updatedAt:-1", or a list of such texts), `skip` and `limit`. */
export function parseQuery(body: unknown): DocumentQuery {
  const { query, sort = [], skip, limit } = asObject(body);
  const terms = typeof sort === 'string' ? [sort] : asList(sort).map(asText);
  return {
    condition: joinConditions(
      Object.entries(optional(query, asObject) ?? {}).flatMap(([name, condition]) =>
        conditionsOf(name, condition),
      ),
    ),
    // The id keeps the order of equal documents, and so the pages, stable.
    order: [...terms, '_id'].map(sortTerm).join(', '),
    skip: optional(skip, asCount) ?? 0,
    limit: optional(limit, asCount) ?? defaultLimit,
  };
}
