using Tilewind.Core.Components;

namespace Tilewind.Core.Pools;

/// <summary>Shows its object as long as it is handed out.</summary>
public class StandardPoolItem : QzvComponent, IPoolItem
{
    public virtual void OnInstantiate() => SceneObject.SetActive(false);

    public virtual void OnSpawn() => SceneObject.SetActive(true);

    public virtual void OnRelease() => SceneObject.SetActive(false);
}
