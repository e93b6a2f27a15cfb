/*
 * Shows a skunk that stays hidden until it appears and sprays when it is hit. PlayHit chains the
 * attack, after-attack and idle clips and starts the particles with them; the help panel can reuse
 * it as a preview. Disabling resets the layer, so it has to appear again before a refresh starts
 * its idle clip.
 */
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

public sealed class SkunkLayerRenderer : HiddenFigureLayerRenderer
{
    private const string HitEffect = "HitEffect";

    [Authored]
    internal string _idleName = "Idle";

    [Authored]
    internal string _attackName = "Fart";

    [Authored]
    internal string _afterAttackName = "AfterFart";

    [Authored]
    internal string _appearName = "PopOut";

    [Authored]
    internal ParticleEffect? _attackParticles;

    [Authored]
    internal string _tapFeedbackName = "AfterFart";

    /// <summary>The clip played in the help panel. The name of the hit effect stands for a whole spray.</summary>
    [Authored]
    internal string _previewStateName = HitEffect;

    [Authored]
    internal string _visitorPreviewStateName = "InfoScreen";

    public void Setup()
    {
        // Drops clips left from earlier use before taking the rest pose, so that none of them
        // plays on.
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
    }

    public override void OnRefresh()
    {
        base.OnRefresh();
        if (IsHidden)
            return;

        _skeleton.Idle(_idleName);
    }

    public void PlayHit()
    {
        // A hit may come before the appear delay is over; the skunk must be visible to spray.
        if (IsHidden)
            DoAppear();

        AudioProxy.PlaySound("SkunkHit");
        // Only the attack starts now; the two queued clips follow in this order, and the idle clip
        // loops.
        _skeleton?.Play(_attackName);
        _skeleton?.Queue(_afterAttackName);
        _skeleton?.Queue(_idleName, loops: true);
        _attackParticles?.Play();
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackName.Length > 0)
            _skeleton.PlayThenIdle(_tapFeedbackName, _idleName);
    }

    public override void PlayPreview()
    {
        // The default name runs the whole hit, sound included; another name loops that clip, and
        // an empty one plays nothing.
        if (_previewStateName == HitEffect)
            PlayHit();
        else if (_previewStateName.Length > 0)
            _skeleton?.Play(_previewStateName, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length > 0)
            _skeleton?.Play(_visitorPreviewStateName);
    }

    /// <summary>
    /// Runs after DoAppear, so the figure is already shown when the clip starts.
    /// </summary>
    protected override void OnAppearAfterDelayAfterBaseCall() => _skeleton.PlayThenIdle(_appearName, _idleName);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetToDefault();
    }
}
