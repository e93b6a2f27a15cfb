/*
 * Stands in for both the player and its manager, so one object can be handed to code that asks for
 * either. Item and skill changes go to a real, empty player record, while requests to save and
 * ended levels are only written to lists that a test reads afterwards. Nothing reaches a disk.
 */
using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Player.Saving;

namespace Tilewind.Tests.Player;

/// <summary>A signed-in player and the services that hold it.</summary>
public class FakePlayer() : Tilewind.Player.Player(new PBPlayer()), IPlayerManager
{
    IPlayer? IPlayerManager.Player => this;

    /// <summary>The inventory; that of the player's record unless a test sets its own.</summary>
    public IInventory? PlayerInventory
    {
        // Without a value of its own this reads the record's inventory on each call; setting null
        // brings that back.
        get => field ?? Inventory;
        set;
    }

    /// <summary>Whether each save was forced.</summary>
    public List<bool> Saves { get; } = [];

    public List<(LevelOutcome Outcome, int MovesLeft, int Purchases)> EndedLevels { get; } = [];

    public ILevel? CurrentLevel { get; private set; }

    public int StarCount => Inventory.GetItemCount("star");

    public bool DisableSave { get; set; }

    public void SetCurrentLevel(ILevel? level) => CurrentLevel = level;

    public void AddStar(int amount) => Inventory.AddItem("star", amount);

    public void SpendStar(int amount) => Inventory.SpendItem("star", amount);

    public void SetOnAimToWinSkillModifier(float value) => PlayerDO.OnAimToWinSkillModifier = value;

    public void SetOnAimToLoseSkillModifier(float value) => PlayerDO.OnAimToLoseSkillModifier = value;

    public Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force)
    {
        // Goes through MarkDirty, so a direct save and a mark look the same in Saves; the answer
        // is a success with a default saved game.
        MarkDirty(force);
        return Task.FromResult((true, default(PlayerSavedGame)));
    }

    public async Task<bool> SaveFrameAsync() => (await TryToSave(force: true)).IsStored;

    /// <summary>
    /// Fixed at 0.5, whatever SetOnAimToWinSkillModifier wrote to the record; read PlayerDO to see
    /// a value that was set.
    /// </summary>
    public float GetOnAimToWinSkillModifier() => 0.5f;

    public float GetOnAimToLoseSkillModifier() => 0.25f;

    public void OnLevelEnded(
        ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams) =>
        EndedLevels.Add((outcome, movesLeft, plus5MovesUsed));

    public void RecordIap(IAPStoreMarketItemConfig item, string? transactionId = null) =>
        this.AddIAPRecord(item.Uid, item.PriceUsd, timestamp: 0, transactionId);

    public void MarkDirty(bool force) => Saves.Add(force);
}
