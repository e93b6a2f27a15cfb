namespace Engine.Clips;

/// <summary>
/// Marks a method that a clip calls on the components beside its animator. A clip without such a mark calls it at its end,
/// and a clip that is cut off calls it then, because play waits for it.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AnimationTriggeredAttribute(string clip) : Attribute
{
    public string Clip { get; } = clip;
}
