/*
 * Shows the success screen of one fixed level in three variants, which differ in the two flags
 * that the attributes pass to ShowAsync. The texts get their config first, then the level is
 * loaded, and StageSuccess receives both.
 */
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Meta.Carrots;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Gallery;

/// <summary>The screen after a won level.</summary>
internal static class SuccessPage
{
    [GalleryPage("success", false, false)]
    [GalleryPage("success-ahead", true, false)]
    [GalleryPage("success-challenge", false, true)]
    public static async Task ShowAsync(GallerySheet sheet, bool hasCarrot, bool canSendChallenge)
    {
        var texts = new LocalizationManager(coroutineExecutor: null);
        texts.SetConfig(sheet.Config, updatedConfigs: null);
        ILevel level = await StageLevels.LoadAsync("level8", sheet.Config, new SpawnerSettingsManager());
        var carrots = new CarrotsData("12", "HELP_WATERMELON_NAME", "watermelon_1");
        // Without the carrot flag the screen gets the default value of CarrotsData in place of the
        // sample.
        new StageSuccess(sheet.Root.Transform, sheet.Config, texts).Show(level, hasCarrot ? carrots : default, canSendChallenge);
    }
}
