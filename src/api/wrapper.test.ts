import { expect, it } from 'vitest';
import { connect } from '../../sandbox/connect';
import { getMyOrderIdsForTeacherMW } from '.';

it('takes no refusal for a list', async () => {
  connect({ fetch: async () => Response.json({ success: false, errorMessage: 'Нет доступа' }) });
  await expect(getMyOrderIdsForTeacherMW()).rejects.toThrow('Ошибка при запросе ids заявок репетитора');
  connect({ fetch: async () => Response.json([]) });
  expect(await getMyOrderIdsForTeacherMW()).toEqual([]);
});
