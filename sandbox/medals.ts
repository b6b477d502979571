import type { Person } from './people';
import { chance } from './random';
import { MEDALS } from './seeds/growth';

/** What a person has earned, the latest last: who is active has more of them, and who has just registered has none. */
export const medalsOf = ({ userId, level, joinedAt }: Person) =>
  chance(`medals of ${userId}`).some(
    MEDALS.flatMap(({ list }) => list),
    joinedAt ? 0 : level + 1,
  );
