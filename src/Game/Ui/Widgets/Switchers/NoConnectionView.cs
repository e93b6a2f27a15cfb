using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>The part of a screen that is shown while there is no connection.</summary>
public sealed class NoConnectionView : QzvComponent
{
    [Authored]
    internal SceneObject?[]? _rootHolder;

    public void Show() => _rootHolder.Enable(true);

    public void Hide() => _rootHolder.Enable(false);
}
