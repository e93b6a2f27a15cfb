using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Progress;

/// <summary>A bar that is divided into equal parts, one for each step that it counts.</summary>
public sealed class DividedBar : QzvComponent
{
    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal Transform _divisionsParent = null!;

    /// <summary>One part of the bar.</summary>
    [Authored]
    internal SceneObject _divisionPrefab = null!;

    public void SetProgress(int steps, int parts)
    {
        _progressBar.SetProgress((float)steps / parts);
        while (_divisionsParent.Children.Count > parts)
            _divisionsParent.Children[^1].SceneObject.DestroyNow();

        while (_divisionsParent.Children.Count < parts)
            Templates.Copy(_divisionPrefab, _divisionsParent, active: true);
    }
}
