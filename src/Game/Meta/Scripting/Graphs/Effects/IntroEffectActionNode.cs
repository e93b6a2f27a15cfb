using Engine.Particles;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Reveals what is below a clip mask, with particles. The flow goes on at once while the effect plays.</summary>
public sealed class IntroEffectActionNode : BaseEffectActionNode
{
    private const float RevealSeconds = 1;

    private readonly List<(ParticleSystemType Type, ParticleEffect Effect)> _activeParticles = [];

    /// <summary>Ends the waits of the particles when the effect is undone.</summary>
    private CancellationTokenSource? _playing;

    private enum ParticleSystemType
    {
        /// <summary>The costume change, for an object that can be touched.</summary>
        Intro = 0,
        FallingStars = 1,
    }

    /// <summary>Seconds before the particles of the costume change.</summary>
    [Authored]
    public float VfxDelay { get; set; }

    /// <summary>Unless this is set, the node does nothing at all.</summary>
    [Authored]
    public bool ShowVfx { get; set; }

    protected override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (!ShowVfx || this.ReadInput<UiClip>(ClipRect).OrNull() is not { } mask || !TryBegin(mask))
            return Task.CompletedTask;

        // Before the particles are there: those on the mask itself keep their own look.
        ApplyMaterial(mask.Transform, EpisodeSceneResourceManager.Instance?.SceneTaskIntro, graphContext);
        _playing = new CancellationTokenSource();
        if (mask.SceneObject.GetInChildren<Touchable>() is null)
            PlayNodeBuildVfx(ParticleSystemType.FallingStars, mask, _playing.Token).Forget();
        else
            PlayIntro(mask, cancellationToken, _playing.Token).Forget();

        Sweep(RevealSeconds, progress => SetMaskRectTop(mask, (1 - (2 * progress)) * HeightOf(mask)));
        return Task.CompletedTask;
    }

    protected override void OnCanceled()
    {
        _playing?.Cancel();
        _playing = null;
        ReturnParticles();
        base.OnCanceled();
    }

    private static void SetMaskRectTop(UiClip mask, float top) => mask.Insets = mask.Insets with { Top = top, Bottom = 0 };

    private static ParticleEffect? GetParticleBy(ParticleSystemType type) => type == ParticleSystemType.FallingStars
        ? EpisodeSceneResourceManager.Instance?.ObjAppear_Fx
        : EpisodeSceneResourceManager.Instance?.GarbFx_change;

    private static void SetupParticleSystem(ParticleEffect effect, Transform place)
    {
        effect.Transform.SetParent(place, keepWorldPlace: false);
        effect.Rect.Fill();
        effect.SceneObject.SetActive(true);
    }

    private async Task PlayIntro(UiClip mask, CancellationToken flow, CancellationToken playing)
    {
        await Frames.Delay(VfxDelay, flow);
        playing.ThrowIfCancellationRequested();
        await PlayNodeBuildVfx(ParticleSystemType.Intro, mask, playing);
    }

    /// <summary>Plays one effect on every marker beside the mask, or one on the mask itself when there is none.</summary>
    private async Task PlayNodeBuildVfx(ParticleSystemType type, UiClip mask, CancellationToken playing)
    {
        List<IntroVfxMarker> markers = mask.Transform.Parent?.SceneObject.GetAllInChildren<IntroVfxMarker>() ?? [];
        foreach (Transform place in markers.Select(static marker => marker.Transform).DefaultIfEmpty(mask.Transform))
        {
            if (GetParticleBy(type) is not { } effect)
                return;

            SetupParticleSystem(effect, place);
            _activeParticles.Add((type, effect));
            if (type == ParticleSystemType.FallingStars)
                effect.Play();
        }

        await Frames.Delay(_activeParticles[0].Effect.Recipe.Seconds, playing);
        ReturnParticles();
    }

    private void ReturnParticles()
    {
        foreach ((ParticleSystemType type, ParticleEffect effect) in _activeParticles.Where(static one => one.Effect.IsAlive()))
        {
            effect.Stop(clear: true);
            effect.SceneObject.SetActive(false);
            if (type == ParticleSystemType.FallingStars)
                EpisodeSceneResourceManager.Instance?.ReturnFallingStarsFx(effect);
            else
                EpisodeSceneResourceManager.Instance?.ReturnIntroFx(effect);
        }

        _activeParticles.Clear();
    }
}
