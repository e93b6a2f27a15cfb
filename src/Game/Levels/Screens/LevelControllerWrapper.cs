using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Screens;

/// <summary>The controller of the level screen. The logic is in its view.</summary>
public class LevelControllerWrapper : BaseScreensController<ILevelViewPresenter>
{
    public override bool IsReady() => base.IsReady() && View!.IsLevelLoaded();

    public override bool IsInSameGroup(ScreenType type) => (type & ScreenType.Levels) != 0;
}
