/*
 * Turns a competition and an opening mode into the values that the introduction modal displays.
 * CreateViewModel first builds a model with what the modes have in common, and then each mode
 * derives a copy that overrides texts, progress or scores. Qualification goes through
 * ForQualification, which measures progress against a target instead of by league. The "set"
 * values are the starting state and the "animate" values describe the movement from there, so the
 * two have to be chosen as a pair.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>What the modal that introduces a competition shows. Progress runs from 0 to 1.</summary>
public sealed record CompetitionEventViewModel
{
    /// <summary>
    /// One step between neighbouring leagues. A league sits at its enum value times this share, so
    /// value 1 is at 0.33 and value 2 at 0.67.
    /// </summary>
    private const float LeagueShare = 1f / 3;

    public required CompetitionGameEvent CompetitionGameEvent { get; init; }

    public string GameEventUid => CompetitionGameEvent.Uid;

    public required string NameText { get; init; }

    public required string DescriptionText { get; init; }

    /// <summary>"{0}" stands for the short name of the league.</summary>
    public required string LongText { get; init; }

    public League League { get; init; }

    public string LeagueNameLoc => League.ToNameLoc();

    public float ProgressToSet { get; init; }

    /// <summary>
    /// Signed and relative to ProgressToSet: a promotion gives +0.33 and a demotion -0.33.
    /// </summary>
    public float ProgressDeltaToAnimate { get; init; }

    public int CurScoreToSet { get; init; }

    public int TargetScoreToAnimate { get; init; }

    public int QualificationTarget => CompetitionGameEvent.QualificationTarget;

    /// <summary>
    /// Stays empty unless the mode is Intro or Information, which describe the next goal here.
    /// </summary>
    public string BottomDescriptionText { get; init; } = "";

    /// <summary>
    /// The event's own clock, or a getter of zero time if the event's status calls for no timer.
    /// </summary>
    public required Func<string?, TimeSpan> TimeLeftGetter { get; init; }

    /// <summary>
    /// Defaults to League, so only ForQualification has to set it.
    /// </summary>
    public CompetitionEventViewMode ViewMode { get; init; }

    /// <summary>The bar behind the league's, which points to the next league.</summary>
    public float ForecastProgressToSet { get; init; }

    public float ForecastProgressDeltaToAnimate { get; init; }

    public Dictionary<string, int>? QualificationReward => CompetitionGameEvent.QualificationReward;

    /// <exception cref="ArgumentOutOfRangeException">The mode is unknown.</exception>
    public static CompetitionEventViewModel CreateViewModel(
        CompetitionEventOpeningMode mode, CompetitionGameEvent gameEvent, ILocalizationManager localization)
    {
        League league = gameEvent.Leaderboard.CurrentLeague;
        var model = new CompetitionEventViewModel
        {
            CompetitionGameEvent = gameEvent,
            League = league,
            NameText = gameEvent.NameText,
            DescriptionText = gameEvent.DescriptionText,
            LongText = localization.getLocalizedText("YOUR_CURRENT_LEAGUE_LOC"),
            ProgressToSet = (int)league * LeagueShare,
            CurScoreToSet = gameEvent.CurrentScore,
            TimeLeftGetter = gameEvent.Status.ShouldRunTimer() ? gameEvent.GetTimeLeft : EventLeaderboardViewModel.GetZeroTime,
        };
        // Intro and Information lead to the same forecast by different ways. For a league with
        // value 1, Intro starts the bar at 0.33 and lets it grow to 0.67, while Information puts
        // it at 0.67 at once.
        return mode switch
        {
            CompetitionEventOpeningMode.Qualification => ForQualification(model, gameEvent),
            CompetitionEventOpeningMode.Intro => model with
            {
                ForecastProgressToSet = model.ProgressToSet,
                ForecastProgressDeltaToAnimate = LeagueShare,
                CurScoreToSet = 0,
                TargetScoreToAnimate = gameEvent.CurrentScore,
                BottomDescriptionText = DescribeGoal(league, localization),
            },
            CompetitionEventOpeningMode.Promotion => model with
            {
                NameText = localization.getLocalizedText("YOU_ARE_PROMOTED_NAME_LOC"),
                DescriptionText = localization.getLocalizedText("YOU_ARE_PROMOTED_DESC_LOC"),
                ProgressDeltaToAnimate = LeagueShare,
            },
            CompetitionEventOpeningMode.Demotion => model with
            {
                NameText = localization.getLocalizedText("YOU_ARE_DEMOTED_NAME_LOC"),
                DescriptionText = localization.getLocalizedText("YOU_ARE_DEMOTED_DESC_LOC"),
                ProgressDeltaToAnimate = -LeagueShare,
            },
            CompetitionEventOpeningMode.Information => model with
            {
                ForecastProgressToSet = model.ProgressToSet + LeagueShare,
                BottomDescriptionText = DescribeGoal(league, localization),
            },
            _ => throw new ArgumentOutOfRangeException(nameof(mode)),
        };
    }

    private static CompetitionEventViewModel ForQualification(CompetitionEventViewModel model, CompetitionGameEvent gameEvent)
    {
        model = model with { ViewMode = CompetitionEventViewMode.Qualification, LongText = gameEvent.DetailsText };
        // At least 1, because the target is the divisor below.
        int target = Math.Max(1, gameEvent.QualificationTarget);
        // Capped, so that 12 points towards a target of 10 count as 10 and the bar ends at exactly
        // full.
        int now = Math.Min(gameEvent.QualificationProgress, target);

        // Won levels qualify for a casual competition, so a multiplied score must not fill its bar.
        int gain = gameEvent.SpecialType == SpecialCompetitionEventType.Casual
            ? Math.Sign(gameEvent.LastAddedScoreDelta)
            : gameEvent.LastAddedScoreDelta;
        // Subtracts from the uncapped progress: with 12 points, a gain of 3 and a target of 10,
        // the bar starts at 9, not at 7. The upper limit turns a negative gain into no movement.
        // Math.Clamp throws if now is below 0, so the progress must not be negative.
        int before = Math.Clamp(gameEvent.QualificationProgress - gain, 0, now);
        // The casts come before the divisions, since whole numbers would truncate to 0. With 9
        // before, 10 now and a target of 10, the bar starts at 0.9 and gains 0.1.
        return model with
        {
            ProgressToSet = (float)before / target,
            ProgressDeltaToAnimate = (float)(now - before) / target,
            CurScoreToSet = before,
            TargetScoreToAnimate = now,
        };
    }

    /// <summary>
    /// Fire is the top league and has no next one to name, so it gets a text of its own. Other
    /// leagues pass the next league's short name as the argument.
    /// </summary>
    private static string DescribeGoal(League league, ILocalizationManager localization) => league == League.Fire
        ? localization.getLocalizedText("YOUR_LEAD_FIRE_GOAL_LOC")
        : localization.getLocalizedTextWithArgs(
            "YOUR_LEAD_GOAL_LOC", localization.getLocalizedText(league.GetNextLeague().ToShortNameLoc()));
}
