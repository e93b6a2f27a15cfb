namespace Tilewind.Core.Pools;

/// <summary>Takes scene objects back.</summary>
public interface IGoPool
{
    void Release(SceneObject? sceneObject);
}
