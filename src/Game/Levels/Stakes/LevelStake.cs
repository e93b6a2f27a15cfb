using System.Globalization;
using Tilewind.Meta.Royale;

namespace Tilewind.Levels.Stakes;

/// <summary>Something that the player keeps or gets by winning the level, and loses otherwise.</summary>
/// <param name="Kind">What it is.</param>
/// <param name="Amount">How much is lost; for a life, how many the player has as long as it is not lost.</param>
/// <param name="EventUid">The timed event that it belongs to; null without one.</param>
public sealed record LevelStake(LevelStakeKind Kind, int Amount = 1, string? EventUid = null)
{
    /// <summary>Whether it was built up over several levels.</summary>
    public bool IsRun => Kind is LevelStakeKind.CompetitionRun or LevelStakeKind.RaceEvent;

    /// <summary>Returns an amount as the pages show it; empty for a thing that is lost as a whole.</summary>
    public string Format(int amount) => Kind switch
    {
        LevelStakeKind.DeduriPerks or LevelStakeKind.SuperDiscoBall => "",
        LevelStakeKind.RoyaleEvent => string.Create(CultureInfo.InvariantCulture, $"{amount}/{RoyaleEvent.MaxStep}"),
        LevelStakeKind.CompetitionEvent => string.Create(CultureInfo.InvariantCulture, $"{amount}x"),
        _ => amount.ToString(CultureInfo.InvariantCulture),
    };
}
