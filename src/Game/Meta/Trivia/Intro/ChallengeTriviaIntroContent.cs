/*
 * Gives the shared intro content the challenges' own text keys and win counts, while the base
 * class does the showing.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.DiscoBalls;

namespace Tilewind.Meta.Trivia.Intro;

/// <summary>Shows how many wins are missing until the player may send a challenge.</summary>
public sealed class ChallengeTriviaIntroContent : SdbIntroContent
{
    private ChallengeTriviaManager _challengeTriviaManager = null!;

    protected override string BeatLevelsKey => "CHALLENGE_TRIVIA_BEAT_LEVELS";

    protected override string BeatMoreLevelsKey => "CHALLENGE_TRIVIA_BEAT_MORE_LEVELS";

    protected override string BeatOneMoreLevelKey => "CHALLENGE_TRIVIA_BEAT_ONE_MORE_LEVEL";

    protected override string CompletedKey => "CHALLENGE_TRIVIA_COMPLETED";

    /// <summary>
    /// Read from the manager on each call, not stored, so the count is current.
    /// InitWithContextInternal has to run first, as there is no manager before it.
    /// </summary>
    protected override int CurrentWinCount => _challengeTriviaManager.CurrentWinCount;

    protected override int TotalWinsCount => _challengeTriviaManager.TotalWinsCount;

    protected override void InitWithContextInternal(IContext context) =>
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
}
