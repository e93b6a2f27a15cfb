/*
 * Registers the component its subclass chooses with CullingManager on creation, and takes it out
 * again on destruction.
 */
using Tilewind.Core.Components;

namespace Tilewind.Core.Culling;

/// <summary>Marks a component that need not be drawn while screens change.</summary>
public abstract class ComponentCulling : QzvComponent
{
    private Component? _component;

    protected abstract Component? GetComponentToCull();

    protected override void OnCreated()
    {
        _component = GetComponentToCull();
        if (_component.IsAlive())
            CullingManager.RegisterComponent(_component);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Tests for null, not for being alive, so a component that died earlier still leaves the
        // manager's sets.
        if (_component is not null)
            CullingManager.UnregisterComponent(_component);
    }
}
