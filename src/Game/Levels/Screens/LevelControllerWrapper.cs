using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Screens;

/// <summary>The level screen; its view does the work.</summary>
public class LevelControllerWrapper : BaseScreensController<ILevelViewPresenter>
{
    public override bool IsReady() => base.IsReady() && View!.IsLevelLoaded();

    public override bool IsInSameGroup(ScreenType type) => (type & ScreenType.Levels) != 0;
}
