/*
 * Checks the teacher's profile calls end to end against a sandbox server: editing, rating,
 * uploads, document verification and reviews. Before each test a new sandbox with a fixed clock is
 * made and ANNA is signed in; connectAs then switches the session whenever a test needs another
 * person. Tests change something through one call and read it back through a different one, often
 * getMyInfoMW, so that they prove the change was stored and not just echoed. Where the wire format
 * matters, sandbox.requests shows what was sent.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA, BORIS, DARIA, EGOR } from '../../sandbox/phones';
import { DocumentVerificationStatus } from '../enums';
import { getBellMessagesMW } from './bellMessages';
import type { EditableTeacher } from './records';
import { getUserInfoMW } from './session';
import { getMyInfoMW } from './teacherOrders';
import * as api from './teacherProfile';
import { getTeacherFullMW } from './teacherSearch';

/**
 * An order whose client is DARIA: the review request for it has to turn up among her bell
 * messages.
 */
const ORDER_OF_ANNA = 540_001;

const { OK, PENDING, CRITICAL } = api.TeacherProfileStatusAlertLevel;

let sandbox: Sandbox;

// The clock is fixed because a test below expects the date of a review response to be 10.03.2026.
// The new sandbox keeps edits and recorded requests of one test out of the next.
beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

/**
 * Narrows away null and undefined by throwing, so a missing fixture stops the test at once. Other
 * falsy values such as 0 or an empty string pass through.
 */
const given = <Value>(value: Value | null | undefined): Value => {
  if (value === null || value === undefined) throw new Error('Nothing was given');
  return value;
};

const picture = { file: new File(['<svg/>'], 'picture.svg', { type: 'image/svg+xml' }) };
/**
 * The x, y, width and height come back as the viewBox of the stored picture, which is how the
 * tests below tell one crop from another.
 */
const crop = { x: 10, y: 20, width: 300, height: 480, rotate: 0, originalWidth: 900, originalHeight: 600 };

/**
 * The status call has no throwing form, so its raw result is parsed here. Without a profileState
 * this gives undefined, which matches none of the levels.
 */
const profileLevel = async () => (await api.teacherProfileStatus()).json().profileState?.status;

describe('the profile', () => {
  // Saves the whole profile with some fields replaced. The merge is shallow: a changed list such
  // as educations replaces the old list entirely. Each call loads the profile afresh, so edits
  // build on what was saved before.
  const edit = async (change: (teacher: EditableTeacher) => Partial<EditableTeacher>) => {
    const { teacher } = await api.getTeacherEditInfoMW();
    return api.saveTeacherInfoMW({ ...teacher, ...change(teacher) });
  };

  it('comes back as it was saved', async () => {
    const { teacher } = await api.getTeacherEditInfoMW();
    await api.saveTeacherInfoMW(teacher);
    expect((await api.getTeacherEditInfoMW()).teacher).toEqual(teacher);
  });

  it('tells what it lacks until that is there', async () => {
    expect(await profileLevel()).toBe(OK);
    const [education] = (await api.getTeacherEditInfoMW()).teacher.educations;
    const incomplete = await edit(() => ({ educations: [] }));
    expect(incomplete.result?.validationResult).toMatchObject({
      valid: false,
      groups: { educations: { valid: false, messages: [expect.any(String)] }, teachingSubjects: { valid: true } },
    });
    expect(await profileLevel()).toBe(CRITICAL);

    // The education removed above is put back under id -1, the id the tests give to an entry the
    // server has not numbered yet.
    const added = { educations: [{ ...given(education), id: -1 }] };
    const complete = await edit(() => added);
    expect(complete.result).toMatchObject({
      validationResult: { valid: true },
      changesState: api.EntityChangesState.New,
    });
    // Being complete again does not restore OK: the new entry leaves the profile at PENDING, so
    // the level goes from OK to CRITICAL to PENDING.
    expect(await profileLevel()).toBe(PENDING);

    // The editor goes on sending its own id.
    await edit(() => added);
    // The same entry has now been saved twice with id -1, and it must still count as one
    // education, not two.
    expect((await getMyInfoMW()).educations).toHaveLength(1);
  });

  it('is refused with too low a price, and stays as it was', async () => {
    const reply = await edit(({ teachingSubjects }) => ({
      teachingSubjects: teachingSubjects.map((subject) => ({ ...subject, price: 1 })),
    }));
    // The pattern /./ accepts any message with at least one character, so its wording may change
    // freely.
    expect(reply).toMatchObject({ success: false, errorMessage: expect.stringMatching(/./) });
    expect((await getMyInfoMW()).teachingSubjects).not.toMatchObject([{ price: 1 }]);
  });

  it('rates its teacher by the sum of the parts times the coefficients', async () => {
    const check = async () => {
      const { components, coef, reportsCoef, totalRating } = await api.teacherRatingMW();
      const sum = components.reduce((total, { value }) => total + value, 0);
      // A null or missing reportsCoef counts as 1, leaving the product unchanged. toBeCloseTo
      // allows for floating point rounding.
      expect(totalRating).toBeCloseTo(sum * coef * (reportsCoef ?? 1));
      return totalRating;
    };
    const rating = await check();
    // EGOR's rating must come out lower, so a constant total could not pass for both teachers.
    connectAs(sandbox, EGOR);
    expect(await check()).toBeLessThan(rating);
  });
});

describe('files', () => {
  const read = async (address: string) => (await sandbox.fetch(new Request(address))).text();

  it('make the photo everywhere, each crop in its place', async () => {
    const onProgress = vi.fn();
    // Shares the corner and width of crop but is 300 high instead of 480, so the two stored
    // pictures differ in the last viewBox number alone.
    const square = { ...crop, height: 300 };
    const { changedObject } = await api.uploadAvatarMW({ file: picture, rect: crop, square, onProgress });
    expect(onProgress).toHaveBeenLastCalledWith(100);
    // Both crops travel beside the file as JSON strings, not as nested objects.
    expect(sandbox.requests('/api/teacher/edit/photo')).toMatchObject([
      { body: { file: expect.any(File), rect: JSON.stringify(crop), square: JSON.stringify(square) } },
    ]);

    const { photoPath, photoPathSquare } = await getMyInfoMW();
    expect(changedObject.photoPathSquareLarge).toBe(photoPathSquare);
    expect(await getUserInfoMW()).toMatchObject({ userInfo: { photoPathSquare } });
    expect(await read(photoPath)).toContain('viewBox="10 20 300 480"');
    expect(await read(photoPathSquare)).toContain('viewBox="10 20 300 300"');
  });

  it('make a certificate, which a later save of the profile does not double', async () => {
    const { teacher } = await api.getTeacherEditInfoMW();
    const { changedObject } = await api.uploadTeacherCertificateMW({ file: picture, name: 'Диплом', rect: crop });
    const certificate = { id: -1, name: 'Диплом', imageUrl: changedObject.imageUrl };
    // The upload has already created the certificate, while this save lists it again under id -1.
    // One entry must remain, with a number of the server's own.
    await api.saveTeacherInfoMW({ ...teacher, certificates: [...teacher.certificates, certificate] });
    expect((await getMyInfoMW()).certificates).toEqual([{ ...certificate, id: expect.any(Number) }]);
  });

  it('make a certificate that was turned: its cropper counts along the sides as picked', async () => {
    // With a quarter turn the axes trade places: x 90 and y 60 are read back as 60 90, and 450 by
    // 300 as 300 by 450.
    const rect = { ...crop, x: 90, y: 60, width: 450, height: 300, rotate: 90 };
    const { changedObject } = await api.uploadTeacherCertificateMW({ file: picture, name: 'Диплом', rect });
    expect(await read(changedObject.imageUrl)).toContain('viewBox="60 90 300 450"');
  });

  it('make the video', async () => {
    const file = { file: new File(['video'], 'about.mp4', { type: 'video/mp4' }) };
    await api.uploadVideoPresentationMW({ file });
    const reply = await sandbox.fetch(new Request((await getMyInfoMW()).presentationVimeoLink));
    expect(await reply.text()).toBe('video');
  });

  const { Person, Education } = api.VerifyingDocumentType;

  it.each([
    { what: 'the person', data: { type: Person, educationId: null }, fields: ['file', 'type'] },
    { what: 'a diploma', data: { type: Education, educationId: 202 }, fields: ['file', 'type', 'educationId'] },
  ])('verify $what', async ({ data, fields }) => {
    connectAs(sandbox, BORIS);
    await api.verifyDocumentMW({ file: picture, data });
    // The default makes body null when no request was recorded, so the comparison of field names
    // fails clearly instead of the destructuring throwing.
    const [{ body } = { body: null }] = sandbox.requests('/api/teacher/verify/document');
    expect(Object.keys(body ?? {})).toEqual(fields);
    const { personVerificationState, educations } = await getMyInfoMW();
    // For a person educationId is null and no diploma is found, so the check falls back to
    // personVerificationState; for 202 the diploma's own state is used.
    const diploma = educations.find(({ id }) => id === data.educationId);
    expect(diploma?.verificationState ?? personVerificationState).toBe(DocumentVerificationStatus.InProcess);
  });
});

describe('reviews', () => {
  it('show the answer to everybody', async () => {
    connectAs(sandbox, BORIS);
    const review = given((await getMyInfoMW()).clientReviews.find(({ canEditResponse }) => canEditResponse));
    await api.saveReviewResponseMW({ reviewId: review.id, text: 'Спасибо!' });
    // Connecting without a phone drops BORIS's session, so the answer is read as a visitor sees
    // it. The id 2 below is BORIS's own profile.
    connectAs(sandbox);
    expect((await getTeacherFullMW({ id: 2 })).clientReviews).toContainEqual({
      ...review,
      response: 'Спасибо!',
      responseDate: '10.03.2026',
    });
  });

  it('are asked for at the client’s bell, and not where there is one', async () => {
    expect(await api.reviewRequestMW({ orderId: ORDER_OF_ANNA })).toMatchObject({ success: true });
    // No message was passed, yet the field is sent as an empty string.
    expect(sandbox.requests('/api/teacher/reviewRequest')).toMatchObject([{ body: { message: '' } }]);
    connectAs(sandbox, DARIA);
    const [message] = await getBellMessagesMW({ maxResults: 1, skip: 0 });
    expect(message).toMatchObject({
      action: 'CLIENT_REVIEW',
      actionParams: JSON.stringify({ orderId: ORDER_OF_ANNA }),
    });

    connectAs(sandbox, BORIS);
    // Needs a review of teacher 2 that has a client, since the refusal depends on that client
    // having already reviewed the order.
    const reviewed = given(sandbox.world.reviews.find(({ teacherId, clientId }) => teacherId === 2 && clientId));
    expect(await api.reviewRequestMW({ orderId: reviewed.orderId })).toMatchObject({
      success: false,
      errorMessage: 'Ученик уже оставил отзыв.',
    });
  });
});
