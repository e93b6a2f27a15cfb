using System.Numerics;
using Tilewind.Meta.Royale.Looks;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Builds the parts that the royale's pages share.</summary>
internal static class RoyalePageLook
{
    public const string TitleId = "GameEvent_balloonroyale_main_title";

    /// <summary>A heap of coins above a plate. Returns the label for the amount.</summary>
    public static UiText PrizePool(this UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject pool = ui.Object(parent, "PrizePool", new(320, 360), at);
        ui.Icon(pool, "Coins", "coins", 270, new(0, 66));
        ui.Sparkles(pool, 150);
        SceneObject plate = ui.Piece(pool, "Plate", "tooltip", new(310, 132), new(0, -100), scale: 0.7f).SceneObject;
        ui.Label(plate, "Caption", "ROYALE_PRIZE_POOL", TextStyle.Plate, new(280, 40), new(0, 38));
        return ui.Value(plate, "Amount", "", TextStyle.Gold with { Size = 68 }, new(280, 80), new(0, -16));
    }

    /// <summary>The upper part of a page: the balloon and the prize pool in the sun. Returns the label for the amount.</summary>
    public static UiText PrizeWindow(this UiBuilder ui, SceneObject page, float height)
    {
        SceneObject window = ui.SunnyWindow(page, new(832, height), new(0, 596 - (height / 2)));
        ui.Floating(window, "Balloon", BalloonRoyaleLook.Icon, height - 40, new(-200, 0));
        return ui.PrizePool(window, new(190, 0));
    }
}
