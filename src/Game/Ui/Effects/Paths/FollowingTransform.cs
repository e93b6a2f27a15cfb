namespace Tilewind.Ui.Effects.Paths;

/// <summary>A point that moves along a path while a flying item follows it.</summary>
public sealed class FollowingTransform(Transform transform, Action<float>? start, Action? finish)
{
    /// <summary>The flying item copies this position every frame.</summary>
    public Transform Transform { get; } = transform;

    /// <summary>Starts the movement; the duration is in seconds.</summary>
    public void Start(float duration) => start?.Invoke(duration);

    public void Finish() => finish?.Invoke();
}
