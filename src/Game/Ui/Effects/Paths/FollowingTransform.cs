namespace Tilewind.Ui.Effects.Paths;

/// <summary>A point that moves along a path for as long as something flies behind it.</summary>
public sealed class FollowingTransform(Transform transform, Action<float>? start, Action? finish)
{
    /// <summary>What flies copies its place every frame.</summary>
    public Transform Transform { get; } = transform;

    /// <summary>Sets off; the time is in seconds.</summary>
    public void Start(float duration) => start?.Invoke(duration);

    public void Finish() => finish?.Invoke();
}
