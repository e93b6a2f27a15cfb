/*
 * Carries what the modal shows of a round from the controller to the presenter. CreateViewModel
 * copies the round's values once, so later changes to the round reach the view only through a new
 * model. That also lets the controller compare what was shown with what is true now.
 */
namespace Tilewind.Meta.Royale.Round;

/// <summary>A round as it stood when its modal was set up. Only the time left follows the event.</summary>
public sealed record RoyaleEventMainModalViewModel
{
    public required string EventUid { get; init; }

    public required string MainTitle { get; init; }

    public int MaxStep { get; } = RoyaleEvent.MaxStep;

    public int CurrentStep { get; init; }

    /// <summary>
    /// Where the step counter starts when the change is animated; CurrentStep is where an upward
    /// one ends.
    /// </summary>
    public int LastShownStep { get; init; }

    public int TotalPlayers { get; init; }

    public int CurrentPlayersLeftInRound { get; init; }

    public int LastShownPlayersLeftInRound { get; init; }

    public int PrizePoolSize { get; init; }

    /// <summary>
    /// Computes the time left on each call. The getter from CreateViewModel ignores its string
    /// argument, so null may be passed, and it keeps the round referenced.
    /// </summary>
    public required Func<string?, TimeSpan> TimeLeftGetter { get; init; }

    public RoyaleEventChangeType ChangeType { get; init; }

    public bool ShouldShowTutorial { get; init; }

    public required string DescText { get; init; }

    /// <summary>Null unless the round is lost.</summary>
    public string? FinishStateText { get; init; }

    public static RoyaleEventMainModalViewModel CreateViewModel(RoyaleEvent royale) => new()
    {
        EventUid = royale.Uid,
        MainTitle = royale.MainTitle,
        CurrentStep = royale.CurrentStep,
        LastShownStep = royale.LastShownStep,
        TotalPlayers = royale.TotalPlayers,
        CurrentPlayersLeftInRound = royale.CurrentPlayersLeftInRound,
        LastShownPlayersLeftInRound = royale.LastShownPlayersLeftInRound,
        PrizePoolSize = royale.PrizePoolSize,
        TimeLeftGetter = _ => royale.GetTimeLeftInCurrentInstance(),
        ChangeType = royale.ChangeType,
        ShouldShowTutorial = royale.ShouldShowTutorial,
        DescText = royale.DescText,
        FinishStateText = royale.FinalStateText,
    };
}
