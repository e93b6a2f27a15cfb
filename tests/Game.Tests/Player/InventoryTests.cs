/*
 * Checks the rules by which an inventory changes boosters, items, equipped auto boosters and event
 * scores. Tests build an Inventory over the same kind of stored record, call it and read the
 * amounts back. The stage collects logged errors, which is how refused calls show, and the nested
 * Events class decides whether a score goes to a running event or stays an item.
 */
using Engine.Testing;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;
using Tilewind.Player.State;

namespace Tilewind.Tests.Player;

public sealed class InventoryTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly PBInventory _stored = new()
    {
        Boosters = new Dictionary<string, int> { ["bomb"] = 2 },
        PlayerItems = new Dictionary<string, int> { ["plusone"] = 2, ["competition_game_event_score"] = 3 },
        EquippedAutoBoosters = ["bomb"],
    };

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Boosters_refuse_a_negative_number_and_items_end_at_none()
    {
        var inventory = new Inventory(_stored);
        List<string> events = [];
        inventory.OnBoosterSpentEvent += uid => events.Add($"spent {uid}");
        inventory.OnAddedItemToInventoryEvent += (uid, amount) => events.Add($"{uid} {amount}");
        // A negative booster amount is refused: the call returns 0 and the two bombs stay.
        Assert.Equal(0, inventory.AddBooster("bomb", -3));
        Assert.Equal(2, inventory.GetBoosterAmount("bomb"));
        // Items do accept a negative amount. Two minus three ends at none, not at -1, though the
        // event below carries the full -3.
        inventory.AddItem("plusone", -3);
        inventory.SpendBooster("shovel");
        // Two bombs plus int.MaxValue would overflow, so the result has to stop at int.MaxValue.
        Assert.Equal(int.MaxValue, inventory.AddBooster("bomb", int.MaxValue));
        Assert.Equal(["plusone -3", "spent shovel"], events);
        Assert.False(inventory.HasItem("plusone"));
    }

    [Fact]
    public void A_bought_reshuffle_is_a_booster_also_where_an_older_save_has_it_as_an_item()
    {
        _stored.PlayerItems!["reshuffle"] = 3;
        var inventory = new Inventory(_stored);
        inventory.AddBoosterOrItem("reshuffle", 2);
        // The 3 held as an item move over to the 2 bought: 5 boosters, and no item left to be
        // counted twice.
        Assert.Equal((5, 0), (inventory.GetBoosterAmount("reshuffle"), inventory.GetItemCount("reshuffle")));
    }

    [Fact]
    public void Only_owned_boosters_are_equipped_and_only_once()
    {
        var inventory = new Inventory(_stored);
        // The record lists bomb as equipped, yet a new inventory starts with none.
        Assert.Empty(inventory.EquippedAutoBoosters);
        inventory.EquipAutoBooster("bomb");
        inventory.EquipAutoBooster("bomb");
        inventory.EquipAutoBooster("shovel");
        inventory.EquipInfiniteAutoBooster("linecrush");
        Assert.Equal(["bomb", "linecrush"], inventory.EquippedAutoBoosters);
        // One error for the second bomb and one for the shovel, which is not owned. The infinite
        // linecrush needs no owned booster.
        Assert.Equal(2, _stage.Errors.Count);
    }

    [Fact]
    public void A_score_is_kept_until_an_event_takes_it()
    {
        var inventory = new Inventory(_stored);
        var events = new Events();
        GameEventManager.SetScores(events);
        inventory.AddBoosterOrItem("competition_game_event_score", 5);
        Assert.Equal(8, inventory.GetItemCount("competition_game_event_score"));
        events.Running = new SampleEvent("cup");
        inventory.AddBoosterOrItem("competition_game_event_score", 1);
        // The running event takes the 8 kept so far with the new 1, and the item drops to 0.
        Assert.Equal((9, 0), (events.Running.CurrentScore, inventory.GetItemCount("competition_game_event_score")));
    }

    private sealed class Events : IGameEventScores
    {
        public SampleEvent? Running { get; set; }

        public bool IsValidScore(string scoreId, out GameEventBase? gameEvent)
        {
            gameEvent = Running;
            return gameEvent is not null;
        }
    }
}
