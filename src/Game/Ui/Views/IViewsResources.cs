using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Views;

/// <summary>Maps screens and modals to their templates.</summary>
public interface IViewsResources
{
    /// <summary>Returns the name of a screen's template; null for a group of screens.</summary>
    string? GetPrefabName(ScreenType type);

    string? GetPrefabName(ModalsType type);
}
