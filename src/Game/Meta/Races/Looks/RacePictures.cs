using System.Globalization;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Races.Looks;

/// <summary>The pictures that a race brings for each of its stages, and the calls that show them.</summary>
/// <remarks>
/// The names are formats whose argument is the end of the stage's uid; see <see cref="RaceEventHelper.SplitRaceUid"/>.
/// </remarks>
public static class RacePictures
{
    /// <summary>Fills the picture area of the intro.</summary>
    public const string Intro = "{0}_event_picture";

    /// <summary>A square picture that fills its holder.</summary>
    public const string Mascot = "{0}_deduri_picture";

    /// <summary>The banner above the standings of the rush race.</summary>
    public const string Leaderboard = "{0}_leaderboard_event_picture";

    /// <summary>The prize that waits in the start-level panel. Its argument is the uid of the race.</summary>
    public const string ChestIcon = "{0}_chest_icon";

    public static string NameOf(string format, string? argument) => string.Format(CultureInfo.InvariantCulture, format, argument);

    /// <summary>Shows a picture of a stage. A uid without an underscore shows nothing.</summary>
    public static void ShowStagePicture(this EventPictureRenderer renderer, string? stageUid, string format)
    {
        if (RaceEventHelper.SplitRaceUid(stageUid) is ({ } race, { } stage))
            renderer.RefreshFromConfig<RaceEventVisualConfig>(race, NameOf(format, stage), RaceEventVisualConfig.AssetName);
    }

    public static void HideStagePicture(this EventPictureRenderer renderer, string? stageUid, string format)
    {
        if (RaceEventHelper.SplitRaceUid(stageUid) is ({ } race, { } stage))
            renderer.HideEventPicture(race, NameOf(format, stage));
    }

    /// <summary>Loads the icon of a stage's score into an image, which stays hidden until it has one.</summary>
    public static async Task ShowStageIconAsync(this CurrencyIconsLoader loader, UiImage image, string stageUid)
    {
        image.Enabled = false;
        Sprite? icon =
            await loader.LoadAndGetCurrencySpriteAsync(InventoryItems.GetRaceEventStageCurrency(stageUid), logError: true);
        if (image.IsAlive())
            (image.Sprite, image.Enabled) = (icon, icon is not null);
    }
}
