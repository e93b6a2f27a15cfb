using System.Numerics;
using Tilewind.Player;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>
/// Builds the parts shared by all leaderboard rows. Positions are relative to the centre of a card 864 units wide.
/// </summary>
internal static class RankRowLook
{
    public const float PictureSize = 96;

    public static readonly Vector2 PlaceAt = new(-372, 4);
    public static readonly Vector2 PictureAt = new(-268, 4);

    /// <summary>A player without a country gets the default one, or a recycled row would keep its last flag.</summary>
    public static AvatarInfo AvatarOf(string? picture, string? country) =>
        new(picture, string.IsNullOrEmpty(country) ? UserInfoExtensions.DefaultCountry : country);

    /// <summary>Covers a card with the colour of the player's own row.</summary>
    public static SceneObject OwnRowCover(this UiBuilder ui, SceneObject card)
    {
        UiImage cover = ui.Piece(card, "Own", "row-own", scale: card.Get<UiImage>()!.BorderScale);
        cover.Rect.Fill();
        return cover.SceneObject;
    }

    /// <summary>Adds an icon and a score at the right end of a card.</summary>
    public static (UiImage Icon, UiText Value) RowScore(this UiBuilder ui, SceneObject card, string icon) => (
        ui.Icon(card, "ScoreIcon", icon, 60, new(270, 4)),
        ui.Value(card, "Score", "", TextStyle.Amount with { Size = 46 }, new(112, 64), new(362, 4), TextAlignment.MiddleLeft));
}
