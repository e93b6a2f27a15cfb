using System.Globalization;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Names of the pictures of the butler's gifts.</summary>
internal static class ButlerGiftPictures
{
    /// <summary>Shows what the player loses when the row of wins ends now.</summary>
    public static string GetLossPictureName(this IButlerGiftManager gifts) =>
        string.Create(CultureInfo.InvariantCulture, $"DeduriPerks_{gifts.CurrentStreak}_OOM_Icon");
}
