/*
 * Adds to a screen's view the check that LevelControllerWrapper needs before it reports ready.
 */
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Screens;

public interface ILevelViewPresenter : IScreensViewPresenter
{
    bool IsLevelLoaded();
}
