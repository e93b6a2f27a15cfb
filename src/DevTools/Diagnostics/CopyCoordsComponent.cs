using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>Takes over another object's world position along the chosen axes, once and on request.</summary>
public sealed class CopyCoordsComponent : QzvComponent
{
    [Authored]
    internal Transform _target = null!;

    [Authored]
    internal bool _copyX;

    [Authored]
    internal bool _copyY;

    public void Refresh()
    {
        Vector3 own = Transform.Position;
        Transform.Position = own with { X = _copyX ? _target.Position.X : own.X, Y = _copyY ? _target.Position.Y : own.Y };
    }

    protected override void OnCreated() => Refresh();
}
