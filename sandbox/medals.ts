import type { Person } from './people';
import { chance } from './random';
import { MEDALS } from './seeds/growth';

/** What a person has earned, the latest last: who is active has more of them. */
export const medalsOf = ({ userId, level }: Person) =>
  chance(`medals of ${userId}`).some(
    MEDALS.flatMap(({ list }) => list),
    level + 1,
  );
