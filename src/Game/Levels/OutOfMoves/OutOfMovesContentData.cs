using Tilewind.Levels.Stakes;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The attempt that has run out of moves, and what the player would lose by giving it up.</summary>
public record struct OutOfMovesContentData
{
    public OutOfMovesContentData()
    {
    }

    /// <summary>How the level ends if the player gives up.</summary>
    public LevelOutcome CurrentOutcome { get; set; }

    /// <summary>Whether the modal opens without its entrance, as it has been seen already.</summary>
    public bool SkipBanner { get; set; }

    public string LevelUid { get; set; } = "";

    /// <summary>How often moves were bought in this attempt.</summary>
    public int PurchasePlus5Counter { get; set; }

    /// <summary>Returns what giving up would cost now. A life can come back while the modal is open.</summary>
    public Func<IReadOnlyList<LevelStake>> ListStakes { get; set; } = static () => [];

    public readonly bool CostsLife => Has(LevelStakeKind.Life);

    /// <summary>Whether the win streak's super disco ball would be lost.</summary>
    public readonly bool SdbLost => Has(LevelStakeKind.SuperDiscoBall);

    /// <summary>What the first warning names. Runs of several levels have a warning of their own.</summary>
    public readonly IReadOnlyList<LevelStake> OnSecondPage => [.. ListStakes().Where(static stake =>
        stake.Kind is not (LevelStakeKind.Life or LevelStakeKind.CompetitionEvent) && !stake.IsRun)];

    /// <summary>What the second warning names: the multipliers for wins in a row.</summary>
    public readonly IReadOnlyList<LevelStake> OnThirdPage =>
        [.. ListStakes().Where(static stake => stake.Kind == LevelStakeKind.CompetitionEvent)];

    private readonly bool Has(LevelStakeKind kind) => ListStakes().Any(stake => stake.Kind == kind);
}
