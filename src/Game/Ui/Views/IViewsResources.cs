using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Views;

/// <summary>Knows which template shows a screen or modal.</summary>
public interface IViewsResources
{
    /// <summary>Returns the name of a screen's template; null for a group of screens.</summary>
    string? GetPrefabName(ScreenType type);

    string? GetPrefabName(ModalsType type);
}
