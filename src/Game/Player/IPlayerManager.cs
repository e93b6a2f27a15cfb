using FBConfig;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>Holds the player, and saves what has changed.</summary>
public interface IPlayerManager
{
    /// <summary>Null before the saved game is loaded.</summary>
    IPlayer? Player { get; }

    /// <summary>Null before the saved game is loaded.</summary>
    IInventory? PlayerInventory { get; }

    /// <summary>The level that is played.</summary>
    ILevel? CurrentLevel { get; }

    int StarCount { get; }

    /// <summary>Suppresses saving while true.</summary>
    bool DisableSave { get; set; }

    void SetCurrentLevel(ILevel? level);

    void AddStar(int amount);

    void SpendStar(int amount);

    /// <summary>
    /// Schedules a save, so that many changes are saved together. With <paramref name="force"/> it saves when the frame ends.
    /// </summary>
    void MarkDirty(bool force);

    /// <summary>
    /// Saves soon or, with <paramref name="force"/>, what has changed until now, and reports whether the game was stored.
    /// </summary>
    Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force);

    /// <summary>Saves when the frame ends, with all that it still changes, and returns whether the game was stored.</summary>
    /// <remarks>
    /// Await it before the server is told of a score. A win that is lost with the program would be played, and counted, again.
    /// </remarks>
    Task<bool> SaveFrameAsync();

    /// <summary>How much easier or harder levels are for this player while the game means them to be won.</summary>
    float GetOnAimToWinSkillModifier();

    /// <summary>How much easier or harder levels are for this player while the game means them to be lost.</summary>
    float GetOnAimToLoseSkillModifier();

    void SetOnAimToWinSkillModifier(float value);

    void SetOnAimToLoseSkillModifier(float value);

    /// <summary>Learns from the end of a level; <paramref name="plus5MovesUsed"/> counts the purchases of more moves.</summary>
    void OnLevelEnded(ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams);

    /// <summary>Notes a purchase, which makes the next levels easier.</summary>
    void RecordIap(IAPStoreMarketItemConfig item, string? transactionId = null);
}
