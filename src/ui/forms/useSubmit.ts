import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Keyboard } from 'react-native';

import { type Failure, type Outcome, reasonOf } from '@/lib/records';
import { pause } from '@/lib/times';

import { useBusy } from '../hooks/useBusy';
import { usePreventDoubleClick } from '../hooks/useThrottle';
import { leaveForm } from './leaveForm';
import { type Fault, type Faults, useFaults } from './useFaults';

type Steps<T, Field extends string> = {
  /** For a form that marks its fields, or has a line beneath them. */
  faults?: Faults<Field>;
  /** Returns the first fault of the form, which is then not sent. An empty fault shows no message. */
  check?: () => Fault<Field> | undefined;
  send: () => Promise<Outcome<T>>;
  /** What to show after a refusal or without an answer: the known reason, or else this text. What was typed stays. */
  refused: string | ((failure: Failure, answered: boolean) => Fault<Field>);
  done?: (data: T | undefined) => unknown;
  /** Closes the form so many milliseconds after a success. */
  closeAfter?: number;
  /** Milliseconds in which a tap that follows another is dropped, whatever came of the first. */
  throttle?: number;
  /** Leaves the keyboard open, for forms in which one types on, like the code that was asked for. */
  keepsKeyboard?: boolean;
};

/**
 * How a form is sent, by its button and by the keyboard's return key:
 *
 *     const form = useSubmit({
 *       check: () => (title ? undefined : { toast: '请输入标题' }),
 *       send: () => ask('createPost', { title }),
 *       refused: '发布失败',
 *       done: () => VelToast.success('发布成功'),
 *       closeAfter: 300,
 *     });
 *     <Button title="发布" onPress={form.submit} busy={form.sending} />
 *
 * Until it has ended, it is not sent again.
 */
export function useSubmit<T, Field extends string = never>(steps: Steps<T, Field>) {
  const own = useFaults<Field>();
  const screen = useContext(NavigationRouteContext);
  const [sending, run] = useBusy();

  const submit = async () => {
    const { faults = own, check, send, refused, done, closeAfter, keepsKeyboard } = steps;
    if (!keepsKeyboard) Keyboard.dismiss();
    const fault = check?.();
    if (fault) return faults.show(fault);
    faults.clear();

    const outcome = await send();
    if (!outcome.ok) {
      const { failure, answered } = outcome;
      return faults.show(
        typeof refused === 'string' ? { toast: reasonOf(failure, refused) } : refused(failure, answered),
      );
    }
    await done?.(outcome.data);
    if (closeAfter === undefined || !screen) return;
    await pause(closeAfter);
    await leaveForm(screen);
  };

  return { submit: usePreventDoubleClick(() => run(submit), steps.throttle ?? 0), sending };
}
