using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Levels.Screens;

/// <summary>
/// Aligns a camera with the screen, so that world positions equal screen positions. The camera stays disabled, because the level
/// draws without one.
/// </summary>
public sealed class ScreenCamera : QzvComponent
{
    private const float Distance = 10;

    [Authored]
    internal ViewCamera _camera = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Fit();
    }

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        var place = new Vector3(GameScreen.Size / 2, -Distance);
        if (_camera.Transform.Position != place)
            _camera.Transform.Position = place;

        _camera.HalfHeight = GameScreen.Height / 2f;
    }
}
