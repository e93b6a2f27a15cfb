using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Progress;

/// <summary>Holds the parts of a progress bar that has a marker for each step.</summary>
public sealed class UIProgressBarComponent_Items : QzvComponent
{
    [Authored]
    internal Transform? _root;

    [Authored]
    internal SceneObject? _itemPrefab;

    [Authored]
    internal UiImage? _progressImage;
}
