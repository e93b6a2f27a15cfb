using Tilewind.Player;

namespace Tilewind.Meta.Races.Standings;

/// <summary>What the race modal shows. It is made once for each showing.</summary>
public sealed class RaceCompetitionViewModel
{
    private static readonly ProcessValue<bool> s_opponentsDebug = new(false);

    /// <summary>A switch of the race's debug panel. No race screen reads it.</summary>
    public static bool OpponentsDebug
    {
        get => s_opponentsDebug.Value;
        set => s_opponentsDebug.Value = value;
    }

    public required string RaceEventUid { get; init; }

    public required string RaceStageUid { get; init; }

    /// <summary>Localised.</summary>
    public required string RaceEventMainModalText { get; init; }

    public required int ScoreGoal { get; init; }

    /// <summary>The rows, ordered by place.</summary>
    public required List<PlayerRowViewData> PlayersList { get; init; }

    /// <summary>True while the race runs, and after it if the player's place has a prize.</summary>
    public required bool FlagActive { get; init; }

    public required int RewardCount { get; init; }

    public static RaceCompetitionViewModel Create(IAccountManager accountManager, RaceEvent raceEvent) => new()
    {
        RaceEventUid = raceEvent.Uid,
        RaceStageUid = raceEvent.GetRaceStageUid(),
        RaceEventMainModalText = raceEvent.Texts.CurrentMainModalText,
        ScoreGoal = raceEvent.GetCurrentRaceScoreGoal(),
        RewardCount = raceEvent.GetCurrentRaceStagePrizeCount(),
        PlayersList = PlayerRowViewData.CreateSorted(accountManager.Profile, raceEvent),
        FlagActive = !raceEvent.IsFinished || raceEvent.IsInPrizePlace(checkWon: false),
    };
}
