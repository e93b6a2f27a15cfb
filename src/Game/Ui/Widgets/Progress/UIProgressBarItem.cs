using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Progress;

/// <summary>Holds the parts of one step marker of a progress bar.</summary>
public sealed class UIProgressBarItem : QzvComponent
{
    [Authored]
    internal SceneObject? _finishedState;

    [Authored]
    internal SceneObject? _unfinishedState;

    [Authored]
    internal SceneObject? _specialHolder;
}
