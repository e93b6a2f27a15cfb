/*
 * Shows and hides a pooled object as its pool creates, spawns and releases it. OnInstantiate and
 * OnRelease switch it off and OnSpawn switches it on, either through the whole scene object or,
 * when _initialized is set, through the listed components alone. In the second case
 * SwitchComponents also drops components that are no longer alive, and Switch treats particles,
 * trails and animators in their own way.
 */
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Core.Pools;

/// <summary>The base of pooled objects: switches the whole object, or only chosen components, which is quicker.</summary>
public class ActivePoolItem : QzvComponent, IPoolItem
{
    /// <summary>Whether only the listed components are switched.</summary>
    [Authored]
    internal bool _initialized;

    [Authored]
    internal List<Component> _components = [];

    /// <summary>
    /// Stays true from the first spawn on, so that switching off in OnInstantiate does not reset an
    /// animator that has not been used yet.
    /// </summary>
    private bool _wasSpawn;

    public bool Initialized => _initialized;

    public virtual bool DeactivateOnInit => true;

    /// <summary>Supports every component.</summary>
    public static bool IsSupported(Component? component) => component is not null;

    public virtual void OnInstantiate() => Deactivate();

    public virtual void OnSpawn()
    {
        if (Destroyed)
            return;

        _wasSpawn = true;
        if (_initialized)
            SwitchComponents(isOn: true);
        else
            SceneObject.SetActive(true);
    }

    public virtual void OnRelease()
    {
        if (!Destroyed)
            Deactivate();
    }

    public void RegisterComponent(Component? component)
    {
        if (component is not null)
            _components.Add(component);
    }

    public void UnregisterComponent(Component? component)
    {
        if (component is not null)
            _components.RemoveSwapBack(component);
    }

    private void Deactivate()
    {
        if (_initialized)
            SwitchComponents(isOn: false);
        else
            SceneObject.SetActive(false);
    }

    private void SwitchComponents(bool isOn)
    {
        // Runs from the end, so that removing a dead entry moves only a component that was already
        // handled into its place.
        for (int i = _components.Count - 1; i >= 0; i--)
        {
            if (_components[i].IsAlive())
                Switch(_components[i], isOn);
            else
                _components.RemoveAtSwapBack(i);
        }
    }

    private void Switch(Component component, bool isOn)
    {
        // Particles are started and stopped rather than enabled, so they must not reach the
        // comparison of Enabled below.
        if (component is ParticleEffect particles)
        {
            SwitchParticles(particles, isOn);
            return;
        }

        if (component.Enabled == isOn)
            return;

        // Must come before the component is disabled, because Calm resets an animator only while
        // it is active and enabled.
        if (!isOn)
            Calm(component);

        component.Enabled = isOn;
    }

    private static void SwitchParticles(ParticleEffect particles, bool isOn)
    {
        particles.PlaysWhenShown = isOn;
        if (isOn)
            particles.Play();
        else
            particles.Stop(clear: true);
    }

    /// <summary>Resets an animated component, which would otherwise show its last pose at the next spawn.</summary>
    private void Calm(Component component)
    {
        if (component is WorldTrail trail)
            trail.Clear();
        else if (component is Animator { ActiveAndEnabled: true } animator && _wasSpawn)
            animator.PlayMainOrRebind(resetParameters: true);
    }
}
