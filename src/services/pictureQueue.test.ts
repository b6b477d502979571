import { beforeEach, expect, it, vi } from 'vitest';

import { getEncryptImage } from './encipheredPictures';
import { fetchImageWithLimit, processImageData } from './pictureQueue';

vi.mock('./encipheredPictures');

/** The pictures on their way, by path. */
const onTheWay = new Map<string, { arrive: (picture: string) => void; fail: (reason: Error) => void }>();
const started = () => vi.mocked(getEncryptImage).mock.calls.map(([{ path }]) => path);
const settled = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  onTheWay.clear();
  vi.mocked(getEncryptImage)
    .mockReset()
    .mockImplementation(({ path }) => new Promise((arrive, fail) => void onTheWay.set(path, { arrive, fail })));
});

it('fetches five at a time, in order, and leaves out who has gone', async () => {
  const paths = ['1', '2', '3', '4', '5', '6', '7', '8'];
  const controllers = paths.map(() => new AbortController());
  const pictures = paths.map((path, index) => fetchImageWithLimit(path, controllers[index]!).catch(String));
  expect(started()).toEqual(['1', '2', '3', '4', '5']);

  controllers[5]!.abort();
  onTheWay.get('3')!.arrive('picture 3');
  await settled();
  expect(started().slice(5)).toEqual(['7']);
  expect(await pictures[5]).toContain('Request aborted');

  // One that goes while it is fetched makes room at once; one that fails does too.
  controllers[0]!.abort();
  expect(await pictures[0]).toBe('');
  expect(started().slice(6)).toEqual(['8']);
  onTheWay.get('2')!.fail(new Error('gone'));
  for (const path of ['4', '5', '7', '8']) onTheWay.get(path)!.arrive(`picture ${path}`);
  expect(await Promise.all(pictures)).toEqual([
    '',
    '',
    'picture 3',
    'picture 4',
    'picture 5',
    'Error: Request aborted',
    'picture 7',
    'picture 8',
  ]);
});

it('asks for whole points, and for nothing without a path', async () => {
  void fetchImageWithLimit('a', new AbortController(), { width: 120.4 });
  void fetchImageWithLimit('b', new AbortController(), { width: -1 });
  expect(vi.mocked(getEncryptImage).mock.calls.map(([{ width, height }]) => [width, height])).toEqual([
    [121, 0],
    [-1, 0],
  ]);
  await expect(fetchImageWithLimit('', new AbortController())).rejects.toThrow('Empty image path');
});

it("keeps the order of a viewer's pictures", async () => {
  const pictures = processImageData([{ uri: 'a' }, { uri: 'b' }, { uri: 'c' }]);
  onTheWay.get('c')!.arrive('C');
  onTheWay.get('b')!.fail(new Error('gone'));
  onTheWay.get('a')!.arrive('A');
  expect(await pictures).toEqual([{ uri: 'A' }, { uri: '' }, { uri: 'C' }]);
});
