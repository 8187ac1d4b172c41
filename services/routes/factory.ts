/*
 * Answers the same calibration record and tile scans for each asked serial that starts with
 * "sim-".
 */
import type { FastifyInstance } from 'fastify';
import { factoryTiles } from '../seed/factoryTiles';
import { asList, asObject, asText } from '../server/input';

const isSimulated = (serial: string) => serial.startsWith('sim-');

/** What the factory knows about single instruments. */
export async function factoryRoutes(server: FastifyInstance) {
  server.post('/dev/external/_qc_info', async (request) => {
    const serials = asList(asObject(request.body).serials).map(asText);
    // Other serials are left out instead of refused, so the answer may be shorter than the
    // question: "4711" alone gives an empty list.
    return serials.filter(isSimulated).map((serial) => ({
      serial,
      calibration_date: '2025-11-03T08:30:00.000Z',
      calibration_fw: '1.4.2',
      calibration_scheme_id: 'tiles-7',
      scans: factoryTiles,
    }));
  });
}
