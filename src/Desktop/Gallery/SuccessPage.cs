/*
 * Loads the configuration, the texts and one fixed level, then has StageSuccess show the success
 * screen on the canvas. The level is awaited, so the screen may appear only after the caller has
 * gone on.
 */
using Engine.Scene;
using Tilewind.Config;
using Tilewind.Debug.Boards;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Meta.Carrots;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Gallery;

/// <summary>The screen after a won level.</summary>
internal static class SuccessPage
{
    public static async Task ShowAsync(SceneObject canvas, bool hasCarrot, bool canSendChallenge)
    {
        IConfig config = StageLevels.LoadConfig();
        var texts = new LocalizationManager(coroutineExecutor: null);
        texts.SetConfig(config, updatedConfigs: null);
        ILevel level = await StageLevels.LoadAsync("level8", config, new SpawnerSettingsManager());
        var carrots = new CarrotsData("12", "HELP_WATERMELON_NAME", "watermelon_1");
        // Without a carrot the screen gets the default value in place of the sample data.
        new StageSuccess(canvas.Transform, config, texts).Show(level, hasCarrot ? carrots : default, canSendChallenge);
    }
}
