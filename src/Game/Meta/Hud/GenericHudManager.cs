using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Owns the buttons and bars of all features around a screen.</summary>
public partial class GenericHudManager
{
    private readonly List<Task> _hudIconsToPreload = [];

    /// <summary>The loads of the icons that features show on the screen. The list is used again by the next call.</summary>
    public virtual IReadOnlyList<Task> GetHudIconsToPreloadTasksTasks(string screenName, ScreenType screenType)
    {
        _hudIconsToPreload.Clear();
        return _hudIconsToPreload;
    }
}
