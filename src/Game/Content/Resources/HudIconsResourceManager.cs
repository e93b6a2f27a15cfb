/*
 * Supplies the base class with the load tasks that GenericHudManager returns for a screen;
 * InitializeByContext must run before GetTasks, which uses the manager resolved there.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Screens;

namespace Tilewind.Content.Resources;

/// <summary>Preloads the HUD's icons for the next screen.</summary>
public sealed class HudIconsResourceManager : PreloadTasksResourceManager, IContextInitializable
{
    private GenericHudManager _genericHudManager = null!;

    public void InitializeByContext(IContext context) => _genericHudManager = context.Resolve<GenericHudManager>();

    protected override IReadOnlyList<Task> GetTasks(string screenName, ScreenType screenType) =>
        _genericHudManager.GetHudIconsToPreloadTasksTasks(screenName, screenType);
}
