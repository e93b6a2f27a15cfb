namespace Tilewind.Meta.Promotions;

/// <summary>One configured promotion.</summary>
public sealed class Promotion
{
    public SceneObject? GetIapPrefab() => null;
}
