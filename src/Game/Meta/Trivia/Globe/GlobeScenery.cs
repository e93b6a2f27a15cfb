using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>The globe's part of the interface: the view of the ball, its glow and shade, the clouds and the markers.</summary>
public sealed class GlobeScenery : QzvComponent
{
    [Authored]
    internal UiCameraView _view = null!;

    /// <summary>Pictures that keep to the ball's outline. A diameter of <see cref="OutlineSize"/> fits at scale 1.</summary>
    [Authored]
    internal Transform[] _outlines = [];

    /// <summary>They part during the intro.</summary>
    [Authored]
    internal UiGroup _clouds = null!;

    [Authored]
    internal Transform _markersRoot = null!;

    [Authored]
    internal ChallengeLocationMarker _markerTemplate = null!;

    internal static float OutlineSize => 1000;

    public void Init(ViewCamera camera, WorldMesh ball) => _view.Show(camera, ball);

    public ChallengeLocationMarker CreateMarker() =>
        Templates.Copy(_markerTemplate.SceneObject, _markersRoot, active: true).Get<ChallengeLocationMarker>()!;

    /// <param name="progress">From 0 to 1.</param>
    public void PoseIntro(float progress)
    {
        const float lastCloudScale = 3.2f;
        _clouds.SceneObject.SetActive(progress < 1);
        _clouds.Alpha = 1 - (progress * progress);
        _clouds.Transform.LocalScale = new Vector3(float.Lerp(1, lastCloudScale, Easing.At(Ease.InQuad, progress)));
    }

    /// <summary>Fits the glow and the shade to a ball around the origin.</summary>
    public void Follow(ViewCamera camera, float radius)
    {
        // The outline is the circle in which the lines of sight touch the ball.
        Vector3 eye = camera.Transform.Position;
        float nearness = radius * radius / eye.LengthSquared();
        Vector3 up = Vector3.Normalize(Vector3.Cross(eye, Vector3.Cross(Vector3.UnitY, eye))) * radius * MathF.Sqrt(1 - nearness);
        Vector2 top = ScreenPoints.FromWorld((eye * nearness) + up, camera);
        Vector2 bottom = ScreenPoints.FromWorld((eye * nearness) - up, camera);
        foreach (Transform outline in _outlines)
        {
            outline.Position = new Vector3((top + bottom) / 2, 0);
            outline.LocalScale = new Vector3((top.Y - bottom.Y) / OutlineSize / Transform.WorldScale.Y);
        }
    }
}
