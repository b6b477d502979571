import { PhotoHandler } from '@/components/pictures/PhotoHandler';
import { type AttachmentRecord, type Outcome, type PickedPhoto, reasonOf, unanswered } from '@/lib/records';
import { signInFirst } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Loading } from '@/ui/overlays/Loading';

type Steps = {
  /** What was written. */
  post: { photos: PickedPhoto[] };
  /** Returns what the post still lacks, as a message. */
  missing: () => string | undefined;
  create: (attachments: AttachmentRecord[]) => Promise<Outcome<unknown>>;
  /** The text of the loading layer while the pictures and the post are sent. */
  waiting?: string;
  done?: () => void;
  closeAfter: number;
};

const THROTTLE = 5000;
/** The upload has already shown a message. */
const NO_PICTURES = unanswered();

/**
 * Sends a post with its pictures, and leaves the form. Whatever goes wrong, or when a guest has to sign in first, what
 * was written stays.
 */
export const usePublish = ({ post, missing, create, waiting, done, closeAfter }: Steps) =>
  useSubmit({
    check: () => signInFirst() ?? toastOf(missing()),
    send: async () => {
      const attachments = await PhotoHandler.uploadAll(post.photos, undefined, waiting);
      if (!attachments) return NO_PICTURES;
      return Loading.during(waiting, () => create(attachments));
    },
    refused: failure => (failure === NO_PICTURES.failure ? {} : { toast: reasonOf(failure) }),
    done,
    closeAfter,
    throttle: THROTTLE,
  });

const toastOf = (toast?: string) => (toast ? { toast } : undefined);
