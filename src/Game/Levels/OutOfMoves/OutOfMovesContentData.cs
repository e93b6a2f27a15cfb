using System.Globalization;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>What the player would lose by giving up the level.</summary>
/// <remarks>The menu in the level and the out-of-moves modal take it from here, so that they name the same things.</remarks>
public record struct OutOfMovesContentData
{
    private const int RoyaleStages = 7;

    public OutOfMovesContentData()
    {
    }

    /// <summary>How the level ends if the player gives up.</summary>
    public LevelOutcome CurrentOutcome { get; set; }

    /// <summary>Whether the attempt took a life. Unlimited lives may have begun or ended since.</summary>
    public bool CostsLife { get; set; }

    public bool IsRaceEventStreakBroken { get; set; }

    public bool IsButlerStreakBroken { get; set; }

    /// <summary>Whether the modal opens without its entrance, as it has been seen already.</summary>
    public bool SkipBanner { get; set; }

    /// <summary>Whether the win streak's super disco ball would be lost.</summary>
    public bool SdbLost { get; set; }

    public string LevelUid { get; set; } = "";

    /// <summary>How often moves were bought in this attempt.</summary>
    public int PurchasePlus5Counter { get; set; }

    /// <summary>The event that <see cref="GameEventScoreLost"/> belongs to; null without one.</summary>
    public string? GameEventUid { get; set; }

    public int GameEventScoreLost { get; set; }

    /// <summary>The factor of a competition's score streak; 0 without one.</summary>
    public int CompetitionStreakLost { get; set; }

    /// <summary>The rush points of this level. They are kept; what giving up costs is the chance to add to them.</summary>
    public int DiscoRushLostScore { get; set; }

    /// <summary>The royale streak that would be lost; -1 if no such event runs.</summary>
    public int RoyaleEventStreakScore { get; set; } = -1;

    /// <summary>The team event score that would be lost; -1 if no such event runs.</summary>
    public int TeamEventLostScore { get; set; } = -1;

    public int SweepstakesEventScoreLost { get; set; }

    public readonly bool SweepstakesEventLoss => SweepstakesEventScoreLost > 0;

    public readonly bool GameEventLoss => GameEventScoreLost > 0;

    /// <summary>Whether a competition streak is at stake. A factor of 1 is the default and does not count.</summary>
    public readonly bool CompetitionEventStreakLoss => CompetitionStreakLost > 1;

    public readonly bool DiscoRushEventLoss => DiscoRushLostScore > 0;

    public readonly bool RoyaleEventStreakLoss => RoyaleEventStreakScore >= 0;

    /// <summary>The royale streak as a part of all its stages.</summary>
    public readonly string RoyaleProgress =>
        string.Create(CultureInfo.InvariantCulture, $"{RoyaleEventStreakScore}/{RoyaleStages}");

    public readonly bool IsAnythingLost => IsRaceEventStreakBroken
        || IsButlerStreakBroken
        || SdbLost
        || GameEventLoss
        || SweepstakesEventLoss
        || CompetitionEventStreakLoss
        || RoyaleEventStreakScore > 0;

    public readonly bool TeamCoopEventLoss => TeamEventLostScore >= 0;
}
