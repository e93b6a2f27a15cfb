/*
 * Waits until a screen other than the loading screen is current and no transition runs, then
 * starts the first stage of the level in LevelUid.
 */
using Tilewind.App.Contexts;
using Tilewind.Levels.Starting;
using Tilewind.Ui;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Boards;

/// <summary>Opens one level as soon as the first screen shows.</summary>
public sealed class LevelOpener : ContextedUiBehaviour
{
    public string LevelUid { get; set; } = "";

    protected override void OnStarted() => LazyInit();

    protected override void InitWithContextInternal(IContext context) => OpenAsync(context).Forget();

    private async Task OpenAsync(IContext context)
    {
        var screens = context.Resolve<IScreensManager>();
        // LevelUid is read only after this wait, so it can still be set until then. The wait is
        // tied to LifeToken, and if it is cancelled no level starts.
        await Frames.Until(
            () => screens.GetCurrentController() is not null
                && screens.GetCurrentScreenType() != ScreenType.LoadingScreen
                && !screens.IsTransitionInProgress,
            LifeToken);
        context.Resolve<LevelStarter>().StartLevelWithStage(LevelUid, stage: 0);
    }
}
