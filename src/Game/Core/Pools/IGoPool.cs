namespace Tilewind.Core.Pools;

/// <summary>A pool to which scene objects can be released.</summary>
public interface IGoPool
{
    void Release(SceneObject? sceneObject);
}
