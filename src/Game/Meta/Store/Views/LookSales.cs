using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Store.Views;

/// <summary>Builds the cards of offers, what they list, and the marks of things that are on sale.</summary>
public static class LookSales
{
    public const float PackSlotHeight = 136;

    private const float NarrowestSlot = 104;
    private static readonly TextStyle s_onShade = TextStyle.Counter with { Size = 36, Edge = LookColors.ShadeEdge, Foot = null };

    /// <summary>Adds the ground of an offer, with turning rays behind its picture.</summary>
    public static void OfferCard(this UiBuilder ui, SceneObject root, Vector2 raysAt)
    {
        Vector2 size = ((UiRect)root.Transform).SizeDelta;
        ui.Piece(root, "Card", "card-offer", size, scale: 1);
        SceneObject glow = ui.Object(root, "Glow", size - new Vector2(28, 40), new(0, 5));
        glow.Add<UiClip>(static clip => clip.Radius = 32);
        ui.Rays(glow, 620, raysAt);
    }

    /// <summary>Adds a row of slots that share the width.</summary>
    public static SceneObject PackSlots(this UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject slots = ui.Object(parent, "Slots", new(500, PackSlotHeight), at);
        slots.Add<UiRow>(static row => (row.Spacing, row.Alignment, row.ExpandsWidths) = (10, Alignment.MiddleCenter, true));
        return slots;
    }

    /// <summary>A shaded plate for one part of a pack.</summary>
    public static SceneObject PackPlate(this UiBuilder ui, SceneObject parent, string name)
    {
        SceneObject plate = ui.Object(parent, name, new(NarrowestSlot, PackSlotHeight));
        plate.KeepSize(NarrowestSlot, PackSlotHeight);
        plate.Add<UiClip>(static clip => clip.Radius = 24);
        plate.Add<UiImage>(static ground => (ground.Color, ground.CatchesPointer) = (LookColors.Shade, false));
        return plate;
    }

    public static UiText PackAmount(this UiBuilder ui, SceneObject plate, string name) =>
        ui.Value(plate, name, "", s_onShade, new(NarrowestSlot - 4, 50), new(0, -40));

    /// <summary>An icon above its amount, on a plate.</summary>
    public static CurrencySlot PackSlot(this UiBuilder ui, SceneObject parent, string name, string icon)
    {
        SceneObject plate = ui.PackPlate(parent, name);
        return plate.Add<CurrencySlot>(slot =>
            (slot._icon, slot._number) = (ui.Icon(plate, "Icon", icon, 80, new(0, 22)), ui.PackAmount(plate, "Amount")));
    }

    /// <summary>A red plate such as "Best value"; hidden until it has a title.</summary>
    public static SaleRibbon SaleRibbon(this UiBuilder ui, SceneObject parent, float width = 244, Vector2? at = null)
    {
        UiText title = ui.Tag(parent, "SaleRibbon", "", width, at);
        SceneObject plate = title.Transform.Parent!.SceneObject;
        plate.SetActive(false);
        return plate.Add<SaleRibbon>(ribbon => ribbon._title = title.Localized());
    }
}
