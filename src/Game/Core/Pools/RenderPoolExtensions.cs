using Tilewind.App.Logging;

namespace Tilewind.Core.Pools;

public static class RenderPoolExtensions
{
    /// <summary>Gives an object back to whatever pool made it; one that no pool made is destroyed.</summary>
    public static void Release(this SceneObject? sceneObject)
    {
        if (sceneObject.OrNull() is not { } released)
            return;

        if (released.Get<PoolItem>() is { } item)
        {
            item.Pool?.Release(released);
            return;
        }

        QzvDebug.LogError(LogCat.General, $"{released.Name} was not created in a pool");
        released.Destroy();
    }
}
