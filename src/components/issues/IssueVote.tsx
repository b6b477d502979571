import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { DetailStore, tellFailure } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';

import { AnimalVote } from './AnimalVote';
import { AnimalVoteModal } from './AnimalVoteModal';
import { useVotes } from './useVotes';

type Props = { gameType?: number; year?: number; issue?: string };

/** The vote on an issue's draw: how it stands, and the way to take part. Guests may vote, too. */
export function IssueVote({ gameType = 0, year, issue }: Props) {
  const navigation = useNavigation();
  const votes = useVotes(gameType, year, issue);
  useOnReturn(votes.reload);
  const [isVoting, setVoting] = useState(false);
  const [voted, setVoted] = useState('');
  /** The vote that the service has accepted, and its issue. */
  const [taken, setTaken] = useState({ animal: '', issue });
  const counted = taken.issue === issue ? taken.animal : '';

  const vote = async (animal: string) => {
    setVoted(animal);
    setVoting(false);
    if (!year || !issue) return;
    const outcome = await DetailStore.addVoteRequest(gameType, year, issue, animal, 'v');
    if (outcome.ok) {
      setTaken({ animal, issue });
      void votes.reload();
    }
    // The sheet has closed already: without a message it would look as if the vote counted.
    else tellFailure(outcome);
  };

  return (
    <>
      <AnimalVote
        votes={votes}
        own={counted}
        voteClick={() => setVoting(true)}
        voteRecordClick={() => navigation.navigate('VotingRecords', { gameType, year, issue })}
      />
      <AnimalVoteModal
        show={isVoting}
        votes={votes}
        selAnimal={voted}
        cancleAction={() => setVoting(false)}
        sureAction={animal => void vote(animal)}
      />
    </>
  );
}
