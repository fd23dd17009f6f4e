import { addIncomingPayments } from '../../../sandbox/world/money';
import type { Row } from '../row';
import { workOfScrolling } from '../work';

const TEACHER = 2;
const PAYMENT = /поступление|№ \d/;

export default {
  what: 'Самая долгая задача при прокрутке 500 оплат',
  unit: 'мс',
  measure: async (stage) => {
    const page = await stage.letIn({ as: TEACHER, fill: (world) => addIncomingPayments(world, TEACHER) });
    await page.goto('/teacher/funds/payments');
    return workOfScrolling(page, PAYMENT);
  },
  references: {
    '500 строк текста': async (stage) => {
      const page = await stage.letIn({ page: 'emptyPage' });
      await page.goto('/list');
      return workOfScrolling(page, PAYMENT);
    },
  },
  limit: 50,
} satisfies Row;
