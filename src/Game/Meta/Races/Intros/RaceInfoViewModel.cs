/*
 * Gathers what a race's intro needs to display into one object. Create copies the texts, stage and
 * type from the race at the time of the call, so later changes to the race do not reach them; only
 * the remaining time is read live.
 */
namespace Tilewind.Meta.Races.Intros;

/// <summary>The localised texts of a race's intro, shown before the player joins or plays.</summary>
public sealed class RaceInfoViewModel
{
    public const string GenericStartLoc = "GENERIC_START_BUTTON";
    public const string GenericPlayLoc = "GENERIC_PLAY_BUTTON";

    public required string RaceEventNameText { get; init; }

    public required string RaceStageNameText { get; init; }

    /// <summary>
    /// Chosen by the race's texts from the rank passed to Create.
    /// </summary>
    public required string IntroText { get; init; }

    /// <summary>The text id of the main button.</summary>
    public required string ButtonTextLoc { get; init; }

    public required string RaceStageUid { get; init; }

    /// <summary>-1 while the race is not launched.</summary>
    public required int RaceStageIndex { get; init; }

    public required RaceInfoOpeningReason RaceInfoOpeningReason { get; init; }

    public required RaceEventType RaceEventType { get; init; }

    public required bool ShowHelp { get; init; }

    /// <summary>
    /// Ignores its argument and asks the race again on each call, so a countdown keeps moving. It
    /// holds on to the race for as long as the view model lives.
    /// </summary>
    public required Func<string?, TimeSpan> TimeLeftGetter { get; init; }

    /// <summary>
    /// Only the Start reason gives the start button; any other reason gives the play button.
    /// </summary>
    public static RaceInfoViewModel Create(RaceInfoOpeningReason reason, RaceEvent raceEvent, bool showHelp, int previousRank) =>
        new()
        {
            RaceEventNameText = raceEvent.Texts.EventNameText,
            RaceStageNameText = raceEvent.Texts.StageNameText,
            IntroText = raceEvent.Texts.GetIntroText(previousRank),
            ButtonTextLoc = reason == RaceInfoOpeningReason.Start ? GenericStartLoc : GenericPlayLoc,
            RaceStageUid = raceEvent.GetRaceStageUid(),
            RaceStageIndex = raceEvent.IsLaunched ? raceEvent.GetCurrentStageIndex() : -1,
            RaceInfoOpeningReason = reason,
            RaceEventType = raceEvent.RaceEventType,
            ShowHelp = showHelp,
            TimeLeftGetter = _ => raceEvent.GetTimeLeft(),
        };
}
