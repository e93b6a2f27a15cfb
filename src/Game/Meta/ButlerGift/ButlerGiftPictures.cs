using System.Globalization;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Names of the pictures of the butler's gifts.</summary>
internal static class ButlerGiftPictures
{
    /// <summary>The number of steps that have pictures of their own. Higher steps take those of the last.</summary>
    public const int StepCount = 3;

    /// <summary>Returns the picture of what the player loses if the win streak ends now.</summary>
    public static string GetLossPictureName(this IButlerGiftManager gifts) =>
        GetFilledGlobeName(Math.Clamp(gifts.CurrentStreak, 1, StepCount));

    /// <summary>The globe of a step with its gifts inside.</summary>
    public static string GetFilledGlobeName(int step) =>
        string.Create(CultureInfo.InvariantCulture, $"DeduriPerks_{step}_OOM_Icon");

    /// <summary>The stand and the inside of a step's empty globe.</summary>
    public static string GetEmptyGlobeName(int step) => string.Create(CultureInfo.InvariantCulture, $"gift-globe-{step}");
}
