using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Scaling;

/// <summary>Scales its object when enabled, so that a layout made for one screen shape fits the current one.</summary>
public sealed class ResolutionScaler : QzvComponent
{
    [Authored]
    internal int _screenOptimalWidth = 1080;

    [Authored]
    internal int _screenOptimalHeight = 1920;

    [Authored]
    internal float _minimumScaleFactor = 1;

    [Authored]
    internal float _maximumScaleFactor = 1;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        float ratio = _screenOptimalWidth / GameScreen.Width / (_screenOptimalHeight / GameScreen.Height);
        float scale = ratio > 1 ? Math.Min(ratio, _maximumScaleFactor) : Math.Max(ratio, _minimumScaleFactor);
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
