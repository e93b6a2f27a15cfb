/*
 * Names what can be owned or scored by string ids, and answers questions about an id by comparing
 * it with fixed lists and switches. Two switches translate between event types and score ids, and
 * the checks for event scores are built on them, so a new event type has to be added to both.
 * Currencies of races and team events have no constant of their own; their ids are formatted from
 * the stage or event id. The class holds no changing state.
 */
using System.Globalization;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.Wallet;

/// <summary>Ids of what the player can own.</summary>
public static class InventoryItems
{
    public const string PlusOne = "plusone";
    public const string ExtraMoves = "extra_moves_5";
    public const string WeeklyTournament = "weekly_tournament";
    public const string AdminSuperDiscoBall = "sdb_toggle";
    public const string ExtraMoveBooster = "extra_move";
    public const string SpecialReward = "special_reward";

    // Things that come by post.
    public const string Shirt = "tshirt";
    public const string Mug = "mug";
    public const string Portrait = "portrait";
    public const string Hat = "hat";

    /// <summary>
    /// The unlimited form of a booster is its id with "_inf" added: "linecrush" becomes
    /// "linecrush_inf". Lives follow the same pattern.
    /// </summary>
    public const string InfLife = "life_inf";
    public const string InfRocket = "linecrush_inf";
    public const string InfBomb = "bomb_inf";
    public const string InfBolt = "lightningstrike_inf";

    public const string GameEventScore = "game_event_score";
    public const string CollectionGameEventScore = "collection_game_event_score";
    public const string CompetitionGameEventScore = "competition_game_event_score";
    public const string SideMapEventScore = "side_map_event_score";
    public const string EndOfContentEventScore = "end_of_content_event_score";
    public const string SweepstakesEventScore = "sweepstakes_event_score";
    public const string ChallengeTriviaScore = "challenge_trivia_score";

    /// <summary>A format string whose argument is the stage of a race.</summary>
    public const string RaceEventTx = "race_event_{0}";

    /// <summary>A format string whose argument is the id of a team event.</summary>
    public const string TeamCoopEventTx = "team_coop_event_{0}";

    /// <summary>
    /// Wider than the name says: besides six boosters it holds the unlimited items and the extra
    /// moves. The propeller, reshuffle and butler boosters are only in
    /// InventoryBoosters.AllBoosters.
    /// </summary>
    public static readonly IReadOnlyList<string> BoosterUids =
    [
        InventoryBoosters.ShovelBooster,
        InventoryBoosters.LineCrushBooster,
        InventoryBoosters.BombBooster,
        InventoryBoosters.LightningStrikeBooster,
        InventoryBoosters.VerticalBooster,
        InventoryBoosters.HorizontalBooster,
        InfLife,
        InfRocket,
        InfBomb,
        InfBolt,
        ExtraMoves,
    ];

    public static readonly IReadOnlyList<string> OrderOfPhysicalRewards = [Shirt, Mug, Portrait, Hat];

    /// <summary>
    /// Membership here also decides how an amount is written, since the reward formatter turns the
    /// amounts of these ids into durations.
    /// </summary>
    public static readonly IReadOnlyList<string> InfItems = [InfLife, InfRocket, InfBomb, InfBolt];

    private static readonly string[] s_knownStages =
    [
        "worldrace_karting",
        "discorush_colorbomb",
        "foodcarnival_stage1",
        "foodcarnival_stage2",
        "foodcarnival_stage3",
        "foodcarnival_stage4",
    ];

    /// <summary>
    /// Needs the exact id: "bomb_inf" is unlimited, "bomb" is not.
    /// </summary>
    public static bool IsInfinite(string uid) => InfItems.Contains(uid);

    /// <summary>
    /// Types without a score of their own, None included, share the general score. The way back is
    /// therefore lossy: such a type gives "game_event_score", which GetGameplayTypeByScoreUid turns
    /// into None.
    /// </summary>
    public static string GetGameEventScoreUid(GameEventGameplayType gameplayType) => gameplayType switch
    {
        GameEventGameplayType.Competition => CompetitionGameEventScore,
        GameEventGameplayType.Collection => CollectionGameEventScore,
        GameEventGameplayType.SideMap => SideMapEventScore,
        GameEventGameplayType.EndOfContent => EndOfContentEventScore,
        GameEventGameplayType.Sweepstakes => SweepstakesEventScore,
        _ => GameEventScore,
    };

    /// <summary>
    /// None means that the id is no special score. That covers the general score as well as ids
    /// that are no score at all, so callers who must tell these apart need IsGameEventScore.
    /// </summary>
    public static GameEventGameplayType GetGameplayTypeByScoreUid(string scoreUid) => scoreUid switch
    {
        CompetitionGameEventScore => GameEventGameplayType.Competition,
        CollectionGameEventScore => GameEventGameplayType.Collection,
        SideMapEventScore => GameEventGameplayType.SideMap,
        EndOfContentEventScore => GameEventGameplayType.EndOfContent,
        SweepstakesEventScore => GameEventGameplayType.Sweepstakes,
        _ => GameEventGameplayType.None,
    };

    /// <summary>Whether it counts for a timed event instead of being kept.</summary>
    public static bool IsGameEventScore(string curUid) => curUid == GameEventScore || IsSpecialGameEventScore(curUid);

    /// <summary>Whether the widget of all events shows it.</summary>
    public static bool IsUpbGameEventScore(string curUid) =>
        curUid is GameEventScore or CollectionGameEventScore or SweepstakesEventScore;

    /// <summary>
    /// ChallengeTriviaScore has no case in the switch, so it counts neither as a special score nor
    /// as an event score.
    /// </summary>
    public static bool IsSpecialGameEventScore(string scoreUid) =>
        GetGameplayTypeByScoreUid(scoreUid) != GameEventGameplayType.None;

    /// <summary>
    /// Asks whether the type avoids the fallback of the switch, so a type added there becomes
    /// special without a change here.
    /// </summary>
    public static bool IsSpecialEventGameplayType(GameEventGameplayType gamePlayType) =>
        GetGameEventScoreUid(gamePlayType) != GameEventScore;

    /// <summary>Returns a race stage's currency. Stages of one kind share it, whatever suffix their names have.</summary>
    public static string GetRaceEventStageCurrency(string stageUid) =>
        string.Format(CultureInfo.InvariantCulture, RaceEventTx, GetKnownStageUid(stageUid));

    /// <summary>
    /// Uses the whole id, unlike the race version, so two team events share a currency only if
    /// their ids are equal.
    /// </summary>
    public static string GetTeamEventCurrency(string eventUid) =>
        string.Format(CultureInfo.InvariantCulture, TeamCoopEventTx, eventUid);

    /// <summary>
    /// Takes the first known name contained in the id, in array order: "foodcarnival_stage2_b"
    /// gives "foodcarnival_stage2", and so the currency "race_event_foodcarnival_stage2". An id
    /// that contains none of them falls back to the first entry, "worldrace_karting".
    /// </summary>
    private static string GetKnownStageUid(string stageUid) =>
        Array.Find(s_knownStages, stage => stageUid.Contains(stage, StringComparison.Ordinal)) ?? s_knownStages[0];
}
