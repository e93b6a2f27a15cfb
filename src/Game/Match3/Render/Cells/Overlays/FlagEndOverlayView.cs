/*
 * Runs the flag's figure and confetti. Init and Reveal put the figure into its looping idle clip;
 * Animate plays the collect clip with its sound, and a mark in that clip sets off the particles
 * through OnMarked.
 */
using Engine.Clips;
using Engine.Particles;
using Tilewind.App.Audio;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>The flag at the end of a gondola's way.</summary>
public sealed class FlagEndOverlayView : CellOverlayView
{
    private const string CollectSound = "GondolaFlag";

    [Authored]
    internal SkeletonView? _sk;

    [Authored]
    internal string _idleAnimName = "idle";

    [Authored]
    internal string _collectAnimName = "win";

    [Authored]
    internal ParticleEffect[] _particleSystems = [];

    public override void Init(ICellLayer layer)
    {
        // A view from the pool may come back hidden or in its collect clip, so it is shown and set
        // to idle again.
        Reveal(0);
        StopParticles();
    }

    public override void Hide()
    {
        StopParticles();
        _sk?.SceneObject.SetActive(false);
    }

    /// <summary>
    /// The time is not used: the figure is switched on at once instead of fading.
    /// </summary>
    public override void Reveal(float time)
    {
        _sk?.SceneObject.SetActive(true);
        _sk?.Play(_idleAnimName, loops: true);
    }

    public override void Animate(CellAnimation animation)
    {
        if (animation != CellAnimation.FlagEndCollect || _sk is null)
            return;

        AudioProxy.PlaySound(CollectSound);
        _sk.Play(_collectAnimName);
        // Removing the handler first keeps it subscribed once, however often the flag is
        // collected; otherwise one mark would start the particles several times.
        _sk.Marked -= OnMarked;
        _sk.Marked += OnMarked;
    }

    private void OnMarked(ClipRun run, ClipMark mark)
    {
        // Only a mark whose call equals the collect clip's name counts; renaming one means
        // renaming both.
        if (mark.Call != _collectAnimName)
            return;

        foreach (ParticleEffect particles in _particleSystems)
        {
            particles.SceneObject.SetActive(true);
            particles.Play();
        }
    }

    private void StopParticles()
    {
        foreach (ParticleEffect particles in _particleSystems)
        {
            particles.Stop(clear: true);
            particles.SceneObject.SetActive(false);
        }
    }
}
