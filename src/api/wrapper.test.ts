/*
 * Checks how wrapped endpoints judge a reply: refusals with a successful status, empty answers,
 * and a session that changes on the way. Each case connects its own `fetch` before calling the
 * wrapper.
 */
import { expect, it } from 'vitest';
import { connect } from '../../sandbox/connect';
import { noteSignIn, noteSignOut } from '../app/latest';
import { declineTeacherRequestMW, getMyOrderIdsForTeacherMW } from '.';
import { AbortRequestError } from './request';

it('takes no refusal for a list', async () => {
  connect({ fetch: async () => Response.json({ success: false, errorMessage: 'Нет доступа' }) });
  await expect(getMyOrderIdsForTeacherMW()).rejects.toThrow('Ошибка при запросе ids заявок репетитора');
  connect({ fetch: async () => Response.json([]) });
  expect(await getMyOrderIdsForTeacherMW()).toEqual([]);
});

it('takes no refusal for a deed that is done, but any other answer', async () => {
  connect({ fetch: async () => Response.json({ success: false, errorMessage: 'Запрос уже принят' }) });
  await expect(declineTeacherRequestMW(1)).rejects.toThrow('Ошибка при отмене запроса');
  // None of these is a refusal, so a success record, a JSON null and an empty body all count as
  // done.
  for (const answer of [Response.json({ success: true }), Response.json(null), new Response('')]) {
    connect({ fetch: async () => answer });
    await declineTeacherRequestMW(1);
  }
});

it('gives nobody the reply to a user who has signed out meanwhile, but a guest who signed in his', async () => {
  connect({
    fetch: async () => {
      // Signing out inside `fetch` falls between the wrapper's `watchUser` and its check after the
      // await, so the list is withheld although the request succeeded.
      noteSignOut();
      return Response.json([5]);
    },
  });
  await expect(getMyOrderIdsForTeacherMW()).rejects.toThrow(AbortRequestError);
  connect({
    fetch: async () => {
      noteSignIn();
      return Response.json([5]);
    },
  });
  expect(await getMyOrderIdsForTeacherMW()).toEqual([5]);
});
