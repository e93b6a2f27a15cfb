namespace Tilewind.Meta.Wallet;

/// <summary>Ids of what the player can own.</summary>
public static partial class InventoryItems
{
    public const string Shirt = "tshirt";
    public const string Mug = "mug";
    public const string Portrait = "portrait";
    public const string Hat = "hat";

    public const string GameEventScore = "game_event_score";
    public const string CollectionGameEventScore = "collection_game_event_score";
    public const string CompetitionGameEventScore = "competition_game_event_score";
    public const string SideMapEventScore = "side_map_event_score";
    public const string EndOfContentEventScore = "end_of_content_event_score";
    public const string SweepstakesEventScore = "sweepstakes_event_score";

    /// <summary>Whether it counts for a timed event instead of being kept.</summary>
    public static bool IsGameEventScore(string curUid) => curUid is GameEventScore
        or CollectionGameEventScore
        or CompetitionGameEventScore
        or SideMapEventScore
        or EndOfContentEventScore
        or SweepstakesEventScore;
}
