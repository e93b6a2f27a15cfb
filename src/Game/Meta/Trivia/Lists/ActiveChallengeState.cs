/*
 * Lists the states that decide a challenge's section, status text and buttons.
 */
namespace Tilewind.Meta.Trivia.Lists;

public enum ActiveChallengeState
{
    NewChallenge = 0,
    WaitingForYourTurn = 1,
    WaitingForTheirTurn = 2,
    FailedByThem = 3,
    ChallengeCompleted = 4,
    Expired = 5,
    DeclinedByThem = 6,
}
