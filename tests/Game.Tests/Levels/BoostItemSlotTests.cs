/*
 * Follows one slot of the start dialog from an empty inventory to a chosen booster. The slot is
 * initialized twice with the same config, first without a booster and then with one, and its
 * clicks are raised directly instead of through touches.
 */
using Engine.Testing;
using Engine.Ui.Controls;
using FBConfig;
using Tilewind.Formats.Tables;
using Tilewind.Levels.Starting;
using Tilewind.Tests.Meta;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Levels;

public sealed class BoostItemSlotTests
{
    [Fact]
    public void A_slot_grows_while_its_booster_is_taken_along()
    {
        using TestStage stage = new();
        FakePlayer player = new();
        FakeLocks locks = new() { Locked = { "bomb" } };
        var bomb = RowForm.Pack<BoosterConfig, BoosterConfigT>(new BoosterConfigT { Uid = "bomb", Thumbnail = "bomb" });
        BoostItemSlot slot = stage.Wired<BoostItemSlot>(static made => made.SceneObject.Add<UiButton>());
        UiButton button = slot.SceneObject.Get<UiButton>()!;
        List<string> asked = [];

        slot.Init(bomb, player.Inventory, locks, config => asked.Add(config.Uid));
        Assert.False(button.Enabled);

        player.Inventory.AddBooster("bomb", 1);
        slot.Init(bomb, player.Inventory, locks, onAddMore: null);
        // The first click takes the booster along and enlarges the background to 1.3; the second
        // puts it back to 1.
        float[] scales = [.. Enumerable.Range(0, 2).Select(_ =>
        {
            button.Clicked.Raise();
            return slot._bgTransform.LocalScale.X;
        })];
        Assert.Equal([1.3f, 1], scales);
        // Owning a booster is enough to enable the button, though the locks still list the bomb.
        Assert.True(button.Enabled);

        // The second Init passed null, yet the callback from the first one still answers.
        slot._addMoreButton.Clicked.Raise();
        Assert.Equal(["bomb"], asked);
    }
}
