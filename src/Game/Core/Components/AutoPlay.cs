/*
 * Starts a routine on each click of the object's button, which waits for the end of the frame and
 * then activates and plays the effect. Without a button it does nothing.
 */
using System.Collections;
using Engine.Particles;
using Tilewind.Core.Routines;

namespace Tilewind.Core.Components;

/// <summary>Throws particles whenever the button on its object is clicked.</summary>
public sealed class AutoPlay : QzvComponent
{
    [Authored]
    internal ParticleEffect? _particleSystem;

    protected override void OnStarted() => SceneObject.Get<UiButton>()?.Clicked.Add(() => StartRoutine(Play()));

    private IEnumerator Play()
    {
        yield return WaitCache.EndOfFrame;

        // Checked after the wait, since the effect may be gone by then.
        if (_particleSystem.OrNull() is not { } particles)
            yield break;

        particles.SceneObject.SetActive(true);
        particles.Play();
    }
}
