/*
 * Builds and updates a rosette with the weekly prize factor. Build makes a root that carries the
 * component and, under it, a holder with the visible parts. Each time the component is enabled it
 * reads the factor from the WeeklyLeaderboardManager and shows or hides the holder, so a factor
 * that changes in between appears only at the next enabling.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>Announces a week whose prizes are multiplied, and hides in any other.</summary>
public sealed class WeeklyLeaderboardMultiplierSticker : ContextedUiBehaviour
{
    [Authored]
    private SceneObject _holder = null!;

    [Authored]
    private UiText _rewardMultiplierText = null!;

    private WeeklyLeaderboardManager? _weeklyLeaderboardManager;

    public static WeeklyLeaderboardMultiplierSticker Build(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject root = ui.Object(parent, "MultiplierSticker", Vector2.Zero, at);
        SceneObject holder = ui.Icon(root, "Rosette", "multiplier-rosette", 112).SceneObject;
        // Hidden until OnEnabled has a manager to ask. Only the holder is switched, never the
        // root, because the component sits on the root and must stay enabled to show the rosette
        // later.
        holder.SetActive(false);
        UiText text = ui.Value(holder, "Factor", "", TextStyle.Red with { Size = 46 }, new(84), new(0, 2));
        return root.Add<WeeklyLeaderboardMultiplierSticker>(
            sticker => (sticker._holder, sticker._rewardMultiplierText) = (holder, text));
    }

    protected override void InitWithContextInternal(IContext context) =>
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Must come before the field is read, since InitWithContextInternal is what fills it.
        // Without a manager the holder keeps its present state.
        LazyInit();
        if (_weeklyLeaderboardManager is not { } weekly)
            return;

        // A factor of 2 reads "x2". A factor of 1 is written too but stays unseen, as the manager
        // asks for the sticker only above 1.
        _rewardMultiplierText.Text = $"x{weekly.RewardMultiplier}";
        _holder.SetActive(weekly.ShouldShowRewardMultiplierSticker);
    }
}
