namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>Dims a scene by the share of its parts that are still worn.</summary>
public sealed class SceneGloom : Component
{
    private const float DeepestAlpha = 0.75f;

    /// <summary>The time in which the gloom of one part lifts.</summary>
    private const float LiftSeconds = 0.8f;

    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal SceneObject[] _wornParts = [];

    private bool _isSettled;

    protected override void OnEnabled() => _isSettled = false;

    protected override void OnLateFrame()
    {
        float perPart = DeepestAlpha / Math.Max(1, _wornParts.Length);
        float wanted = perPart * _wornParts.Count(static part => part.ActiveSelf);
        float gap = _image.Alpha - wanted;
        _image.Alpha = _isSettled && gap > 0
            ? Math.Max(wanted, _image.Alpha - (Math.Max(perPart, gap) * FrameTime.Delta / LiftSeconds))
            : wanted;
        _image.Enabled = _image.Alpha > 0;
        _isSettled = true;
    }
}
