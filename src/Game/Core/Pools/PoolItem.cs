using Tilewind.Core.Components;

namespace Tilewind.Core.Pools;

/// <summary>Records which pool an object belongs to.</summary>
public sealed class PoolItem : QzvComponent
{
    public IGoPool? Pool { get; set; }
}
